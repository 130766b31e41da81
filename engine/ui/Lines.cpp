/*
 * Turns a text with tags into lines of signs. `Reader` takes the tags out and gives each sign the
 * colour and strike that hold at its place. `BreakIntoLines` then joins letters, fills line after
 * line up to the width, and puts each line in the order in which it is seen. That comes last,
 * because breaking needs the signs in the order in which they are read.
 */
#include "engine/ui/Lines.h"

#include "engine/data/Content.h"
#include "engine/data/Numbers.h"
#include "engine/pictures/Letters.h"
#include "engine/ui/Reading.h"

namespace engine {

namespace {

// `Label` draws the picture 1 wide and centred, so 0.025 stay free on either side.
constexpr float kIconWidth = 1.05f;

// What content/texts/Icons.json holds.
struct Icons {
    OrderedMap<int, Picture> pictures;
    FIELDS(pictures)
};

// Reads a text sign by sign, and keeps what the tags before said.
class Reader {
public:
    explicit Reader(std::string_view text) : text(text) {}

    std::vector<Sign> ReadAll() {
        std::vector<Sign> signs;
        for (Sign sign; Next(sign);) signs.push_back(sign);
        return signs;
    }

private:
    bool Next(Sign& sign) {
        // Several tags may follow each other before a letter. One that makes a sign itself ends
        // the search at once; a "<" that begins no tag is read as a letter below.
        while (at < text.size() && text[at] == '<' && ReadTag())
            if (made) return sign = *std::exchange(made, {}), true;
        if (at >= text.size()) return false;
        sign = Styled();
        sign.letter = Letters::Next(text, at);
        sign.width = Letters::Width(sign.letter);
        return true;
    }

    Sign Styled() const {
        Sign sign;
        if (!colors.empty()) sign.color = colors.back();
        sign.isStruck = isStruck;
        sign.strikeColor = strikeColor;
        return sign;
    }

    // False for what is no tag: it is drawn as written.
    bool ReadTag() {
        const size_t end = text.find('>', at);
        if (end == text.npos || !Do(text.substr(at + 1, end - at - 1))) return false;
        // Moves on only once the tag is understood; otherwise `at` still points to the "<", which
        // is then drawn.
        at = end + 1;
        return true;
    }

    bool Do(std::string_view tag) {
        if (tag == "br") return Make(U'\n');
        if (tag == "s") {
            isStruck = true;
            // The stroke keeps the colour that held at "<s>", even if the letters change theirs
            // further on. None stands for the label's own colour.
            strikeColor = colors.empty() ? std::nullopt : std::optional(colors.back());
            return true;
        }
        if (tag == "/s") return isStruck = false, true;
        if (tag == "/color") {
            // A closing tag with nothing to close is swallowed, not drawn.
            if (!colors.empty()) colors.pop_back();
            return true;
        }
        if (tag.starts_with("color=")) {
            Color color;
            if (!Color::FromText(tag.substr(6), color)) return false;
            colors.push_back(color);
            return true;
        }
        return tag.starts_with("sprite=") && MakeIcon(tag.substr(7));
    }

    bool Make(char32_t letter) {
        made = Styled();
        made->letter = letter;
        return true;
    }

    bool MakeIcon(std::string_view number) {
        int icon = 0;
        if (!ReadNumber(number, icon)) return false;
        // Letter 0 is neither a break nor a blank, and `Label` draws no letter for it.
        Make(0);
        made->icon = icon;
        made->width = kIconWidth;
        return true;
    }

    std::string_view text;
    size_t at = 0;
    std::vector<Color> colors;
    bool isStruck = false;
    std::optional<Color> strikeColor;
    std::optional<Sign> made;  // by the last tag
};

// Scripts without blanks break between any two letters.
bool CanBreakAfter(const Sign& sign) {
    const bool isWithoutBlanks = sign.letter >= 0x2E80 && sign.letter < 0xFB00;
    return sign.letter == U' ' || sign.letter == U'-' || isWithoutBlanks;
}

// Moves what stands from `begin` on to a new line; a blank at the break is neither seen nor counted.
void BreakAt(std::vector<Line>& lines, size_t begin) {
    Line next;
    Line& line = lines.back();
    next.signs.assign(line.signs.begin() + long(begin), line.signs.end());
    line.signs.resize(begin);
    while (!line.signs.empty() && line.signs.back().letter == U' ') line.signs.pop_back();
    // Both widths are summed anew, as signs have moved and blanks may have gone.
    for (Line* each : {&line, &next}) {
        each->width = 0;
        for (const Sign& sign : each->signs) each->width += sign.width;
    }
    // Must come last: adding a line may move the others in memory, and `line` would refer to
    // nothing.
    lines.push_back(std::move(next));
}

}  // namespace

const Picture* IconPicture(int number) {
    // Read once, at the first call. If that fails, no number has a picture.
    static const auto icons = Content::Load<Icons>("texts/Icons");
    return icons ? icons->pictures.Find(number) : nullptr;
}

std::vector<Line> BreakIntoLines(std::string_view text, float width) {
    std::vector<Sign> signs = Reader(text).ReadAll();
    JoinLetters(signs);
    // Even an empty text has one line.
    std::vector<Line> lines(1);
    // Where the last word of the current line begins; 0 while the line has no place to break.
    size_t wordBegin = 0;
    for (const Sign& sign : signs) {
        if (sign.letter == U'\n') {
            lines.emplace_back();
            wordBegin = 0;
            continue;
        }
        // A blank may stand beyond the edge; it goes away when the next word moves down.
        const bool isTooLong = lines.back().width + sign.width > width && sign.letter != U' ';
        // A sign wider than the whole line stays where it is, as a break would only leave an empty
        // line above it.
        if (isTooLong && !lines.back().signs.empty()) {
            lines.back().endsInWord = wordBegin == 0;
            // With a width of 5 and signs 1 wide, "ab cdef" breaks when "e" comes: `wordBegin` is
            // 3, so "cd" moves down and the blank is dropped. "abcdefg" has no such place and is
            // torn after "abcde".
            BreakAt(lines, wordBegin > 0 ? wordBegin : lines.back().signs.size());
            wordBegin = 0;
        }
        lines.back().signs.push_back(sign);
        lines.back().width += sign.width;
        if (CanBreakAfter(sign)) wordBegin = lines.back().signs.size();
    }
    // Decided for the text as a whole, so that its lines all begin at the same side.
    const bool isFromRight = ReadsFromRight(signs);
    for (Line& line : lines) {
        line.isFromRight = isFromRight;
        PutInOrderOfSight(line.signs, isFromRight);
    }
    return lines;
}

}  // namespace engine
