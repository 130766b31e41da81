/*
 * Breaks a text into lines, shrinks it where that is allowed, and draws it sign by sign. Widths of
 * signs and lines are in parts of the text's size: times the size they are lengths in the
 * rectangle, and a room is divided by the size before lines are broken to it. `FitsIn` and `Draw`
 * both go through `Break`, which hands out its last result while text, room, sizes and wrapping
 * are the same. Shadow, rim and face are drawn in this order, each over the one before.
 */
#include "engine/ui/Label.h"

#include <algorithm>
#include <limits>

#include "engine/pictures/Letters.h"
#include "engine/ui/Lines.h"

namespace engine {

[[maybe_unused]] static const bool isRegisteredLabel = detail::Register<Label>("Text");

namespace {

// As a width to break at, it is never exceeded, so only the breaks within the text itself count.
constexpr float kEndless = std::numeric_limits<float>::infinity();

// Each line is 1 high: widths of 4, 6 and 5 need 6 by 3, still to be multiplied by the size.
vec2 SizeOf(const std::vector<Line>& lines) {
    float width = 0;
    for (const Line& line : lines) width = std::max(width, line.width);
    return {width, float(lines.size())};
}

bool SplitsWord(const std::vector<Line>& lines) {
    return std::ranges::any_of(lines, [](const Line& line) { return line.endsInWord; });
}

// The 0.01 allows for rounding. A torn word counts as not fitting even where the lines have room,
// so that `Break` goes on shrinking to keep it whole.
bool Fits(const std::vector<Line>& lines, float size, vec2 room) {
    const vec2 needed = SizeOf(lines) * size;
    return needed.x <= room.x + 0.01f && needed.y <= room.y + 0.01f && !SplitsWord(lines);
}

// Makes the lines about equally long, without adding any: no single word is left over at the end.
void Balance(std::vector<Line>& lines, std::string_view text, float width) {
    // Halves the range between a width known to be too narrow and one that works, eight times.
    // From 0 and 10 it tries 5; if that adds a line or tears a word, 7.5 comes next, otherwise
    // 2.5. Only a result that passed replaces `lines`.
    float tooNarrow = 0;
    for (int i = 0; i < 8; ++i) {
        const float tried = (tooNarrow + width) / 2;
        std::vector<Line> broken = BreakIntoLines(text, tried);
        if (broken.size() > lines.size() || SplitsWord(broken)) {
            tooNarrow = tried;
            continue;
        }
        width = tried;
        lines = std::move(broken);
    }
}

// Draws the signs of a text one after another. What differs between its shadow, rim and face is told each time.
struct Pen {
    Painter& painter;
    const Flat& on;
    float size;

    template <class DrawSign>
    void Write(const std::vector<Line>& lines, vec2 min, vec2 room, vec2 align, DrawSign draw) {
        const vec2 all = SizeOf(lines) * size;
        // This is the bottom of the first line, and y grows upwards. Three lines of size 20 in a
        // room 100 high, aligned to the middle, begin 60 above its lower edge; the next ones stand
        // at 40 and 20.
        float bottom = min.y + (room.y - all.y) * align.y + all.y - size;
        for (const Line& line : lines) {
            // In a text aligned left, lines read from the right end at the right side of the
            // block, while the block itself stays at the left.
            const float side = line.isFromRight && align.x == 0 ? 1 : align.x;  // where the lines begin
            const float left = (room.x - all.x) * align.x + (all.x - line.width * size) * side;
            vec2 at(min.x + left, bottom + Letters::kBaseline * size);
            for (const Sign& sign : line.signs) {
                draw(sign, at);
                at.x += sign.width * size;
            }
            bottom -= size;
        }
    }

    void Strike(const Sign& sign, vec2 at, Color color) {
        const float middle = at.y + Letters::kCapitals * size * 0.5f, half = size * 0.035f;
        painter.Fill({{at.x, middle - half}, {at.x + sign.width * size, middle + half}}, on, color);
    }

    void Icon(const Sign& sign, vec2 at, float alpha) {
        const Picture* picture = IconPicture(sign.icon);
        // An unknown number draws nothing, but `Write` still leaves its width free.
        if (!picture) return;
        const vec2 middle(at.x + sign.width * size * 0.5f, at.y + Letters::kCapitals * size * 0.5f);
        const vec2 half(size * 0.5f);
        painter.Draw(*picture, {middle - half, middle + half}, on, Color::White.WithAlpha(alpha));
    }
};

}  // namespace

vec2 Label::NeededSize(float width) const {
    return SizeOf(BreakIntoLines(text, width > 0 ? width / size : kEndless)) * size;
}

bool Label::FitsIn() {
    const Broken& shown = Break();
    return Fits(shown.lines, shown.shownSize, shown.room);
}

const Label::Broken& Label::Break() {
    const vec2 room = Area().Size();
    if (broken && broken->text == text && broken->room == room && broken->size == size &&
        broken->smallestSize == smallestSize && broken->wraps == wraps)
        return *broken;

    broken = std::make_shared<Broken>(Broken{text, room, size, smallestSize, wraps, size, {}});
    float& shown = broken->shownSize;
    // Each round takes off 5 percent: 36, 34.2, 32.49 and so on, but not below `smallestSize`.
    // There the lines are kept whether they fit or not, which ends the loop.
    for (;; shown = std::max(shown * 0.95f, smallestSize)) {
        broken->lines = BreakIntoLines(text, wraps ? room.x / shown : kEndless);
        if (smallestSize <= 0 || shown <= smallestSize || Fits(broken->lines, shown, room)) break;
    }
    // `shown` may have shrunk, so the width is the one that these lines were broken to.
    if (wraps && broken->lines.size() > 1 && align.point.x == 0.5f) Balance(broken->lines, text, room.x / shown);
    return *broken;
}

void Label::Draw(Painter& painter, const Flat& on, float alpha) {
    if (text.empty()) return;
    const Broken& shown = Break();
    Pen pen{painter, on, shown.shownSize};
    const auto write = [&](auto draw) { pen.Write(shown.lines, Area().Min(), Area().Size(), align.point, draw); };
    const auto drawLetter = [&](const Sign& sign, vec2 at, Color inColor, float rim) {
        // Small pictures have letter 0, so they get neither shadow nor rim.
        if (sign.letter && sign.letter != U' ') painter.Draw(sign.letter, pen.size, at, on, Faded(inColor, alpha), rim);
    };

    // Drawn with the rim's width, so that it has the outline of the whole letter. Fading by
    // `color.a` lets shadow and rim vanish together with the face.
    if (shadow != vec2(0))
        write([&](const Sign& sign, vec2 at) { drawLetter(sign, at + shadow, Faded(shadowColor, color.a), outline); });
    if (outline > 0)
        write([&](const Sign& sign, vec2 at) { drawLetter(sign, at, Faded(outlineColor, color.a), outline); });
    write([&](const Sign& sign, vec2 at) {
        if (sign.icon >= 0) pen.Icon(sign, at, alpha * color.a);
        // A tag changes the colour only; how visible the letter is remains with the label.
        drawLetter(sign, at, sign.color ? sign.color->WithAlpha(color.a) : color, 0);
        if (sign.isStruck) pen.Strike(sign, at, Faded(sign.strikeColor.value_or(color), alpha));
    });
}

}  // namespace engine
