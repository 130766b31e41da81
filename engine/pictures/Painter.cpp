/*
 * Turns pictures, letters and plain areas into textured quads in window pixels and hands them to
 * SDL, one call for each run of quads that share a page. Most drawing ends in `Put`, which maps a
 * piece to the window and shades it, and then in `PutQuad`, which drops, cuts or fades it at the
 * last clip. The ramp's `Fill` writes its quads directly. `Begin` has to come first, since drawing
 * reads the last clip, and `Finish` once at the end, since it changes the quads in place. Muting,
 * shade and clips are state that lasts across calls until it is changed.
 */
#include "engine/pictures/Painter.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/pictures/Letters.h"
#include "engine/pictures/making/PictureSource.h"

namespace engine {

using glm::vec2;

// A rectangle of a page, and where it goes in the space of what is drawn. Pages begin at their top.
struct Painter::Piece {
    Box box;
    // As pages begin at their top, `pageMin` belongs to the upper left corner of the box and
    // `pageMax` to its lower right.
    vec2 pageMin, pageMax;

    void Cut(const Box& limits);
};

namespace {

// Where the seen part of a box ends. The sides that are seen whole may reach beyond it, with their shadows.
Box Limits(const Box& box, const Box& part) {
    const vec2 size = box.max - box.min;
    // A side without a limit is set so far out that cutting there changes nothing. For a box from
    // 10 to 30 and a part that ends at 0.25, the limit is 15.
    Box limits{vec2(-1e9f), vec2(1e9f)};
    for (int i = 0; i < 2; ++i) {
        if (part.min[i] > 0) limits.min[i] = box.min[i] + size[i] * part.min[i];
        if (part.max[i] < 1) limits.max[i] = box.min[i] + size[i] * part.max[i];
    }
    return limits;
}

// Things of the UI that aren't scaled lie on whole pixels: so they are crisp.
bool IsAtRest(const Flat& on) {
    return on.unit == 1 && on.right.y == 0 && on.up.x == 0 && std::abs(on.up.y - Pages::Detail()) < 0.001f &&
           std::abs(on.right.x - Pages::Detail()) < 0.001f;
}

// The weights follow how bright the eye finds red, green and blue, and add up to 1. White becomes
// (0.98, 0.93, 0.85), and alpha stays as it is.
Color Muted(const Color& color) {
    const float light = 0.3f * color.r + 0.59f * color.g + 0.11f * color.b;
    return {0.98f * light, 0.93f * light, 0.85f * light, color.a};
}

// Goes to window pixels, rounds there and comes back. It divides both axes by `right.x`, so it
// holds only for what `IsAtRest`. At a scale of 2 from origin 0, 3.3 becomes 6.6, then 7, then
// 3.5.
vec2 OnWholePixel(vec2 point, const Flat& on) { return (glm::round(on(point)) - on.origin) / on.right.x; }

// Where there is no GPU, SDL draws by the processor: within a large quad its numbers overflow, and it reads beyond the
// page. All pieces keep the order of the corners, else there are gaps between them.
template <class Vertex>
void PutInPieces(const std::array<Vertex, 4>& quad, std::vector<std::array<Vertex, 4>>& pieces) {
    constexpr float kLargest = 128;  // pixels
    const auto& [a, b, c, d] = quad;
    // The longer of two opposite sides counts, since a quad may be skewed.
    const float wide = std::max(glm::distance(a.position, b.position), glm::distance(c.position, d.position));
    const float high = std::max(glm::distance(b.position, c.position), glm::distance(d.position, a.position));
    // The longer direction is halved until both fit: 300 by 100 pixels becomes four pieces of 75
    // by 100.
    if (std::max(wide, high) <= kLargest) return pieces.push_back(quad);
    const auto middle = [](const Vertex& from, const Vertex& to) {
        // The bits that both share plus half of those that differ give the mean without a carry
        // into the next channel; the mask removes the bit that the shift brings over from a
        // neighbour. 0xff and 0x01 give 0x01 + 0x7f = 0x80.
        const uint32_t color = (from.color & to.color) + ((from.color ^ to.color) >> 1 & 0x7f7f7f7f);  // each channel's
        return Vertex{(from.position + to.position) / 2.f, color, (from.onPage + to.onPage) / 2.f};
    };
    if (wide >= high) {
        // Both halves use the same two middles, so they meet exactly.
        const Vertex ab = middle(a, b), cd = middle(c, d);
        PutInPieces<Vertex>({a, ab, cd, d}, pieces);
        PutInPieces<Vertex>({ab, b, c, cd}, pieces);
    } else {
        const Vertex bc = middle(b, c), da = middle(d, a);
        PutInPieces<Vertex>({a, b, bc, da}, pieces);
        PutInPieces<Vertex>({da, bc, c, d}, pieces);
    }
}

bool HasGpu(SDL_Renderer* renderer) {
    // Zeroed, so that a renderer that can't be asked counts as one with a GPU.
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    return !(info.flags & SDL_RENDERER_SOFTWARE);
}

}  // namespace

// --- Pictures ---

void Painter::Draw(const Picture& picture, const Box& box, const Flat& on, const Color& wanted,
                   const Material* material, const Box& part) {
    if (!picture || wanted.a <= 0 || !IsNear(box, on)) return;
    const Color color = isMuted ? Muted(wanted) : wanted;
    // Draws one layer of the picture. The layers lie over each other in the order of the calls
    // below.
    const auto draw = [&](float alpha, const PictureLook& look) {
        const auto how = picture.source->isPanel ? &Painter::DrawPanel : &Painter::DrawPlain;
        const uint32_t tint = ToPixel((light ? Color::White : color).WithAlpha(alpha));
        // Without limits nothing is cut, and the shadow around the box stays.
        if (!light && part.min == vec2(0) && part.max == vec2(1))
            return (this->*how)(*picture.source, box, on, tint, look, nullptr);
        Box limits = Limits(box, part);
        // What reaches beyond the box, such as a shadow, doesn't shine.
        if (light) limits = {glm::max(limits.min, box.min), glm::min(limits.max, box.max)};
        (this->*how)(*picture.source, box, on, tint, look, &limits);
    };
    if (material && material->isShapeOnly) return draw(color.a, PictureLook::White());
    // A muted picture takes its tones from `kMuted` instead of its material; the sandy tint comes
    // from `color`. A band of light still follows the material.
    static const Material kPlain, kMuted{.grey = 1};
    const Material& tones = isMuted ? kMuted : material ? *material : kPlain;
    const float grey = std::clamp(tones.grey, 0.f, 1.f);
    // The toned copy lies over the plain one: at a grey of 0.25 it covers a quarter of an opaque
    // picture's colours. At 0 or 1 one copy is enough.
    if (grey < 1) draw(color.a, PictureLook::Plain());
    if (grey > 0) draw(color.a * grey, PictureLook::Toned(tones.dark, tones.light));
    if (!material || material->strength <= 0) return;
    // `PutQuad` sends quads to `PutLit` for as long as this is set. Left set, it would cut
    // whatever is drawn later down to the band.
    light = Light(box, on, material->slide, material->distortStrength);
    draw(color.a * material->strength, PictureLook::White());
    light.reset();
}

// Whether any of what fills the box could be seen, its shadow included. What is far away needn't even be made.
bool Painter::IsNear(const Box& box, const Flat& on) const {
    const vec2 half = (box.max - box.min) / 2.f;
    const vec2 middle = on((box.min + box.max) / 2.f);
    const Box& clip = clips.back();
    // How far the middle lies outside the clip on each axis, negative within it.
    const vec2 beyond = glm::max(clip.min - middle, middle - clip.max);
    if (beyond.x < 0 && beyond.y < 0) return true;  // its middle is in sight, as with most
    // Twice the half extent, plus a fixed number of pixels for shadows. With a detail of 1, an
    // upright picture 60 pixels wide reaches 60 + 50 = 110, so it counts as near with its middle
    // 100 pixels outside.
    const vec2 reach = (glm::abs(on.right * half.x) + glm::abs(on.up * half.y)) * 2.f + 50 * Pages::Detail();
    return beyond.x < reach.x && beyond.y < reach.y;
}

// `At` has to be linear in window pixels, so the slope is first found within the box and then
// taken through the inverse of the `Flat`. The box needs an area, and the `Flat` must not be
// collapsed.
Painter::Light::Light(const Box& box, const Flat& on, float slide, float lean) {
    constexpr float kHalfWidth = 0.18f;
    const vec2 size = box.max - box.min;
    const vec2 inBox = vec2(1, -lean) / size / kHalfWidth;
    across = inBox * glm::inverse(glm::mat2(on.right, on.up));
    // Taking off half the lean puts the band's middle at `slide` halfway up the box. With a slide
    // of 0.5 and a lean of 0.2, it is at 0.6 at the top and 0.4 at the bottom.
    offset = -glm::dot(across, on.origin) - glm::dot(inBox, box.min) - (slide - lean / 2) / kHalfWidth;
}

void Painter::DrawPlain(PictureSource& picture, const Box& box, const Flat& on, uint32_t color, const PictureLook& look,
                        const Box* limits) {
    const vec2 size = box.max - box.min;
    const vec2 scale = size / picture.size;
    // The direction that is stretched more decides the level, so that neither looks too coarse.
    const auto& level = picture.At(std::max(glm::length(on.right) * scale.x, glm::length(on.up) * scale.y), look);
    const vec2 margin(level.Margin());
    // The margin holds what reaches beyond the picture, so only the pixels inside it are fitted to
    // the box.
    const vec2 pixels = vec2(level.spot->pixels) - 2.f * margin;
    vec2 pixel = size / pixels;
    vec2 begin = box.min;
    // When the level is within a pixel of the size on the window, it is drawn pixel for pixel from
    // a whole pixel. Stretching it by a fraction would blur it; the box is missed by less than a
    // pixel instead.
    if (IsAtRest(on) && glm::length(size * on.up.y - pixels) < 1) {
        pixel = vec2(1 / on.up.y);
        begin = OnWholePixel(begin, on);
    }
    const Box whole{begin - margin * pixel, begin + (pixels + margin) * pixel};
    Put(level.spot->page, {whole, level.spot->min, level.spot->max}, on, color, limits);
}

namespace {

// A stretched part of a panel begins and ends in the middle of a pixel, so that it takes nothing from its neighbours.
void Narrow(float& begin, float& end, float pixel) {
    // Neither end passes the middle: a stretch of one pixel, from 10 to 11, shrinks to the point
    // 10.5 and doesn't turn around.
    const float middle = (begin + end) / 2;
    begin = std::min(begin + pixel / 2, middle);
    end = std::max(end - pixel / 2, middle);
}

}  // namespace

// In nine parts: the corners keep their size, the sides and the middle stretch.
void Painter::DrawPanel(PictureSource& picture, const Box& wanted, const Flat& on, uint32_t color,
                        const PictureLook& look, const Box* limits) {
    // The size of the box plays no part in the level, because the corners keep their size.
    const auto& level = picture.At(glm::length(on.up) * on.unit, look);
    const Box box = IsAtRest(on) ? Box{OnWholePixel(wanted.min, on), OnWholePixel(wanted.max, on)} : wanted;
    const vec2 size = box.max - box.min;
    const vec2 pixels(level.spot->pixels), margin(level.Margin());
    // In whole pixels of the level, and at most half of the picture, so that opposite corners
    // don't overlap on the page.
    const vec2 border = glm::min(vec2(std::ceil(picture.border * level.pixelsPerUnit)), pixels / 2.f - margin);

    // The size of one pixel of the level, in units of the `Flat`.
    float pixel = on.unit / level.pixelsPerUnit;
    // Two corners have to fit along each side: in a box 10 wide, a border of 8 pixels allows 10 /
    // 2 / 8 = 0.625 for each. Without a border this would divide by zero.
    if (border.x > 0 && border.y > 0)  // a small panel has small corners
        pixel = std::min({pixel, size.x / 2 / border.x, size.y / 2 / border.y});
    const vec2 inner = border * pixel, outer = margin * pixel;

    // One part will do for all nine where nobody sees that the corners are stretched: on a small or unstretched panel.
    constexpr float kUnseen = 0.4f;  // window pixels
    // Where the border would end if the picture were stretched in one piece, less where it should
    // end. With a margin of 2, a border of 8 and 60 pixels in all, drawn at 1 a pixel, a box of 56
    // gives 10 - 10 = 0 and one part does; a box of 116 gives 20 - 10 = 10 and needs nine.
    const vec2 stretched = (margin + border) / pixels * (size + outer * 2.f) - (inner + outer);
    if (std::max(std::abs(stretched.x) * glm::length(on.right), std::abs(stretched.y) * glm::length(on.up)) < kUnseen)
        return Put(level.spot->page, {{box.min - outer, box.max + outer}, level.spot->min, level.spot->max}, on, color,
                   limits);

    const float x[] = {box.min.x - outer.x, box.min.x + inner.x, box.max.x - inner.x, box.max.x + outer.x};
    // From the top down, unlike `x` and the box itself, so that a row here matches the same row of
    // `v`.
    const float y[] = {box.max.y + outer.y, box.max.y - inner.y, box.min.y + inner.y, box.min.y - outer.y};
    const vec2 step = (level.spot->max - level.spot->min) / pixels;
    const vec2 cut = (margin + border) * step;
    const float u[] = {level.spot->min.x, level.spot->min.x + cut.x, level.spot->max.x - cut.x, level.spot->max.x};
    const float v[] = {level.spot->min.y, level.spot->min.y + cut.y, level.spot->max.y - cut.y, level.spot->max.y};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            Piece part{
                {{x[column], y[row + 1]}, {x[column + 1], y[row]}}, {u[column], v[row]}, {u[column + 1], v[row + 1]}};
            // Only the stretched directions are narrowed. A corner keeps its full share of the
            // page, as it isn't stretched.
            if (column == 1) Narrow(part.pageMin.x, part.pageMax.x, step.x);
            if (row == 1) Narrow(part.pageMin.y, part.pageMax.y, step.y);
            Put(level.spot->page, part, on, color, limits);
        }
}

void Painter::Fill(const Box& box, const Flat& on, const Color& color) {
    if (color.a <= 0) return;
    // Asking for white by the page of the last batch lets a plain area join that batch where it
    // can, which saves a draw call.
    const Spot white = Pages::White(batches.empty() ? 0 : batches.back().page);
    Put(white.page, {box, white.min, white.max}, on, ToPixel(isMuted ? Muted(color) : color));
}

// The corners are in window pixels already, so this goes straight to `PutQuad`: clips apply, but
// muting and shade don't.
void Painter::Fill(const Corner (&corners)[4]) {
    const Spot white = Pages::White(batches.empty() ? 0 : batches.back().page);
    // The four corners read the same point of the page, so only their colours vary over the area.
    const vec2 middle = (white.min + white.max) / 2.f;
    Quad made;
    for (size_t i = 0; i < 4; ++i) made[i] = {corners[i].at, ToPixel(corners[i].color), middle};
    PutQuad(white.page, made);
}

// Bypasses `PutQuad`, so pushed clips, muting and shade have no effect here. The numbers in
// `areas` must be below the count of `corners`.
void Painter::Fill(const Ramp& ramp, float pixelsPerUnit, const std::vector<RampCorner>& corners,
                   const std::vector<std::array<uint32_t, 4>>& areas) {
    const Spot& row = ramp.Row(pixelsPerUnit);
    if (row.page < 0 || areas.empty()) return;
    const vec2 pixel = (row.max - row.min) / vec2(row.pixels), first = row.min + pixel / 2.f;
    // From the middle of the first pixel to that of the last, so that the ends don't blend with
    // their neighbours on the page. In a row of 256 pixels for a ramp from 0 to 1, an `along` of
    // 0.5 lies 127.5 pixels after the first middle.
    const float length = row.max.x - row.min.x - pixel.x, parts = length / (ramp.to - ramp.from);
    // Static to keep their memory between calls; both are filled anew for the corners of each
    // call.
    static std::vector<Vertex> made;
    static std::vector<uint8_t> beyond;  // which sides of the window each lies outside of
    made.resize(corners.size());
    beyond.resize(corners.size());
    const Clip& window = clips.front();
    for (size_t i = 0; i < corners.size(); ++i) {
        const auto& [at, along, tint] = corners[i];
        // Beyond the ends of the ramp, its first or last colour goes on.
        made[i] = {at, tint, {first.x + std::clamp((along - ramp.from) * parts, 0.f, length), first.y + pixel.y}};
        beyond[i] = uint8_t((at.x < window.min.x) | (at.x > window.max.x) << 1 | (at.y < window.min.y) << 2 |
                            (at.y > window.max.y) << 3);
    }
    if (batches.empty() || batches.back().page != row.page) batches.push_back({row.page, quads.size()});
    for (const auto& [a, b, c, d] : areas)
        if (!(beyond[a] & beyond[b] & beyond[c] & beyond[d])) quads.push_back({made[a], made[b], made[c], made[d]});
}

// --- Letters ---

void Painter::Draw(char32_t letter, float size, vec2 pen, const Flat& on, Color color, float outline) {
    constexpr float kSmallest = 4, kLargest = 500;
    if (size <= 0 || color.a <= 0 || !IsNear({pen - size, pen + size}, on)) return;
    if (isMuted) color = Muted(color);

    // While a label grows or shrinks, its letters are drawn at a few sizes only.
    const float scale = glm::length(on.up) * on.unit / Pages::Detail();
    // The scale is 1 for a label at rest. The letter is made at the power of two at or above the
    // scale, from 4 times down to a sixteenth: at 0.3 it is made at half size. The 0.03 keeps a
    // scale just above a power, such as 1.01, from jumping to the next size. A scale of 0 has no
    // logarithm.
    const int halvings = scale > 0 ? std::clamp(int(std::floor(-std::log2(scale) + 0.03f)), -2, 4) : 4;
    const float height = std::clamp(std::ldexp(size / on.unit * Pages::Detail(), -halvings), kSmallest, kLargest);
    const int pixels = int(std::lround(height));
    // A rim that is asked for is at least one pixel wide, however small the letter.
    const int rim = outline > 0 ? std::max(1, int(std::lround(outline / size * height))) : 0;
    const Spot& spot = Letters::Find(letter, pixels, rim);
    if (spot.page < 0) return;

    const float pixel = IsAtRest(on) ? 1 / on.up.y : size / float(pixels);
    if (IsAtRest(on)) pen = OnWholePixel(pen, on);
    // The notes say where the upper left corner of the letter's picture lies from the pen, in its
    // pixels; the box goes down from there.
    const auto [left, top, isColored] = spot.notes;
    const vec2 corner = pen + vec2(left, top) * pixel;
    const vec2 extent = vec2(spot.pixels) * pixel;
    const Box box{{corner.x, corner.y - extent.y}, {corner.x + extent.x, corner.y}};
    // A letter with colours of its own takes only the alpha.
    Put(spot.page, {box, spot.min, spot.max}, on, ToPixel((isColored ? Color::White : color).WithAlpha(color.a)));
}

// --- Quads ---

// Leaves of the piece only what lies within the limits.
void Painter::Piece::Cut(const Box& limits) {
    // Where the limits miss the box, it turns inside out, and `Put` drops it.
    const Box whole = std::exchange(box, {glm::max(box.min, limits.min), glm::min(box.max, limits.max)});
    const vec2 step = (pageMax - pageMin) / (whole.max - whole.min);
    // What is cut from the top moves `pageMin`, what is cut from the bottom `pageMax`. If a box
    // from 0 to 10 shows the page from 0 to 0.5, a limit at 2 moves its start to 0.1.
    pageMin += vec2(box.min.x - whole.min.x, whole.max.y - box.max.y) * step;
    pageMax -= vec2(whole.max.x - box.max.x, box.min.y - whole.min.y) * step;
}

void Painter::Put(int page, Piece piece, const Flat& on, uint32_t color, const Box* limits) {
    if (page < 0) return;
    if (limits) piece.Cut(*limits);
    const auto& [box, pageMin, pageMax] = piece;
    if (box.min.x >= box.max.x || box.min.y >= box.max.y) return;
    const vec2 origin = on(box.min), right = on.right * (box.max.x - box.min.x), up = on.up * (box.max.y - box.min.y);
    // From the lower left corner around by the lower right. The lower corners take `pageMax.y`,
    // since the page runs downwards.
    Quad quad{{{origin, color, {pageMin.x, pageMax.y}},
               {origin + right, color, pageMax},
               {origin + right + up, color, {pageMax.x, pageMin.y}},
               {origin + up, color, pageMin}}};
    // Computed at the corners only; in between the colours run straight.
    if (shade)
        for (Vertex& corner : quad) corner.color = shade->On(corner.color, corner.position);
    PutQuad(page, quad);
}

void Painter::SetShade(const Color& color, const Box& box, const Flat& on) {
    shade.reset();
    if (color == Color::White) return;
    // Each axis gives half of the way, to the right and downwards. With the middle set to 0.5, the
    // upper left is 0, the lower right 1 and the other two corners 0.5. Any colour but white needs
    // a box with an area.
    const vec2 across = vec2(0.5f, -0.5f) / (box.max - box.min) * glm::inverse(glm::mat2(on.right, on.up));
    shade = {color, across, 0.5f - glm::dot(across, on((box.min + box.max) / 2.f))};
}

uint32_t Painter::Shade::On(uint32_t pixel, vec2 position) const {
    const float way = std::clamp(glm::dot(across, position) + offset, 0.f, 1.f);
    // In the middle of the box only a quarter of the shade applies: with a channel of 0.6, 200
    // becomes 200 * (1 - 0.4 * 0.25) = 180 there and 120 at the lower right.
    const float part = way * way;  // so that the lit half stays bright
    const auto shaded = [=](int shift, float full) {
        return uint32_t(float(pixel >> shift & 0xff) * (1 - (1 - full) * part) + 0.5f) << shift;
    };
    return (pixel & 0xff000000) | shaded(0, color.r) | shaded(8, color.g) | shaded(16, color.b);
}

void Painter::PutQuad(int page, const Quad& quad) {
    vec2 min = quad[0].position, max = min;
    for (const Vertex& corner : quad) min = glm::min(min, corner.position), max = glm::max(max, corner.position);
    const Clip& clip = clips.back();
    if (min.x >= clip.max.x || min.y >= clip.max.y || max.x <= clip.min.x || max.y <= clip.min.y) return;

    // Only the last batch can be joined. Adding to an earlier one on the same page would put this
    // quad behind what was drawn since.
    if (batches.empty() || batches.back().page != page) batches.push_back({page, quads.size()});
    const vec2 wholeFrom = clip.min + clip.softEdge, wholeTo = clip.max - clip.softEdge;
    const bool isWhole = min.x >= wholeFrom.x && min.y >= wholeFrom.y && max.x <= wholeTo.x && max.y <= wholeTo.y;
    // With no clip but the window, a quad that crosses the edge needs no cutting, as nothing
    // outside the window shows.
    if (!light && (isWhole || clips.size() == 1)) return quads.push_back(quad);
    std::vector<Vertex> shape(quad.begin(), quad.end());
    if (light) return PutLit(shape);
    CutAtClip(shape);
    PutFading(std::move(shape));
}

void Painter::Fade(Vertex& at, float part) {
    const float alpha = float(at.color >> 24) * std::clamp(part, 0.f, 1.f);
    at.color = (at.color & 0xffffff) | uint32_t(alpha + 0.5f) << 24;
}

// Leaves of a shape what has a depth above 0.
template <class Depth> void Painter::Cut(std::vector<Vertex>& shape, Depth depth) {
    std::vector<Vertex> cut;
    // Walks around the shape and adds a corner wherever a side crosses depth 0. A convex shape
    // stays convex, which `PutShape` relies on.
    for (size_t i = 0; i < shape.size(); ++i) {
        const Vertex &from = shape[i], &to = shape[(i + 1) % shape.size()];
        if (depth(from) >= 0) cut.push_back(from);
        if ((depth(from) >= 0) == (depth(to) >= 0)) continue;
        // Depths of 3 and -1 cross at 3 / 4 of the side. The two signs differ here, so the divisor
        // isn't zero.
        const float part = depth(from) / (depth(from) - depth(to));
        cut.push_back({glm::mix(from.position, to.position, part), from.color, glm::mix(from.onPage, to.onPage, part)});
    }
    shape.swap(cut);
}

void Painter::CutAtClip(std::vector<Vertex>& shape) {
    for (int side = 0; side < 4 && !shape.empty(); ++side) {
        const int axis = side / 2;
        // Makes the depth grow inwards from either side of the clip.
        const float sign = side % 2 ? -1.f : 1.f;
        const float edge = side % 2 ? clips.back().max[axis] : clips.back().min[axis];
        Cut(shape, [&](const Vertex& at) { return (at.position[axis] - edge) * sign; });
    }
}

// Cuts off what lies in a soft edge, which is drawn by itself and fades outwards.
void Painter::PutFading(std::vector<Vertex> shape) {
    const Clip& clip = clips.back();
    for (int side = 0; side < 4 && !shape.empty(); ++side) {
        const int axis = side / 2;
        const float edge = side % 2 ? clip.max[axis] : clip.min[axis];
        // Negative at the far sides, so that the depth is 0 at the edge and 1 where the soft part
        // ends. With an edge at 100 and a width of 10, a point at 95 has (95 - 100) / -10 = 0.5.
        const float width = clip.softEdge[axis] * (side % 2 ? -1.f : 1.f);
        if (width == 0) continue;
        const auto depth = [&](const Vertex& at) { return (at.position[axis] - edge) / width; };
        std::vector<Vertex> fading = shape;
        Cut(fading, [&](const Vertex& at) { return 1 - depth(at); });
        // The next sides work on what is left here, so no part is drawn twice.
        Cut(shape, [&](const Vertex& at) { return depth(at) - 1; });
        for (Vertex& at : fading) Fade(at, depth(at));
        PutShape(fading);
    }
    PutShape(shape);
}

// Puts the shape as a fan of quads.
void Painter::PutShape(const std::vector<Vertex>& shape) {
    // Five corners give the quads 0 1 2 3 and 0 3 4 4; the doubled corner makes the last one a
    // triangle. Fewer than three corners give none.
    for (size_t i = 1; i + 1 < shape.size(); i += 2)
        quads.push_back({shape[0], shape[i], shape[i + 1], shape[std::min(i + 2, shape.size() - 1)]});
}

// The two halves of the light, each fading from the middle to its edge.
void Painter::PutLit(const std::vector<Vertex>& quad) {
    // In halves, because alpha runs straight between corners: one shape across the whole band
    // couldn't be brightest in its middle.
    for (float side : {-1.f, 1.f}) {
        const auto fromMiddle = [&](const Vertex& at) { return light->At(at.position) * side; };
        std::vector<Vertex> half = quad;
        Cut(half, fromMiddle);
        Cut(half, [&](const Vertex& at) { return 1 - fromMiddle(at); });
        CutAtClip(half);
        for (Vertex& at : half) Fade(at, 1 - fromMiddle(at));
        PutShape(half);
    }
}

void Painter::PushClip(const Box& box, const Flat& on, vec2 softEdge) {
    // Starts inside out, so that the first corner sets both ends. A turned box is clipped by the
    // upright rectangle around it.
    Clip clip{{vec2(1e9f), vec2(-1e9f)}, softEdge * vec2(glm::length(on.right), glm::length(on.up))};
    for (vec2 corner : {box.min, vec2(box.max.x, box.min.y), box.max, vec2(box.min.x, box.max.y)}) {
        clip.min = glm::min(clip.min, on(corner));
        clip.max = glm::max(clip.max, on(corner));
    }
    // A clip can't show more than the one below it. Only its own soft edge is used, not those of
    // the clips below.
    clip.min = glm::max(clip.min, clips.back().min);
    clip.max = glm::min(clip.max, clips.back().max);
    clips.push_back(clip);
}

// Needs one `PushClip` before it: the window's own clip has to stay, as drawing and `Finish` read
// it.
void Painter::PopClip() { clips.pop_back(); }

// --- A frame ---

void Painter::Begin(vec2 windowSize) {
    quads.clear();
    batches.clear();
    // Drops clips that were left over, too.
    clips.assign(1, Clip{{vec2(0), windowSize}});
}

void Painter::Finish(SDL_Renderer* renderer) {
    static std::vector<int> order;  // of the corners of quads: two triangles each
    const auto endOf = [&](size_t i) { return i + 1 < batches.size() ? batches[i + 1].begin : quads.size(); };
    if (!HasGpu(renderer)) {
        std::vector<Quad> pieces;
        for (size_t i = 0; i < batches.size(); ++i) {
            // The old beginning is read as the new one is written. The next batch still holds its
            // old one, so `endOf` still counts in `quads`, which is why the swap waits until after
            // the loop.
            const size_t begin = std::exchange(batches[i].begin, pieces.size());
            for (size_t quad = begin; quad < endOf(i); ++quad) PutInPieces(quads[quad], pieces);
        }
        quads.swap(pieces);
    }
    const float height = clips.front().max.y;
    // Up to here y grows upwards from the bottom of the window; SDL counts from the top.
    for (Quad& quad : quads)
        for (Vertex& corner : quad) corner.position.y = height - corner.position.y;
    // The numbers are the same in any frame, so the list only grows: 12 of them cover two quads,
    // and the next begins at corner 8.
    for (int first = int(order.size()) / 6 * 4; first < int(quads.size()) * 4; first += 4)
        for (int corner : {0, 1, 2, 0, 2, 3}) order.push_back(first + corner);

    for (size_t i = 0; i < batches.size(); ++i) {
        // The corners are counted from the batch's first quad, so each batch can use `order` from
        // its start.
        const Vertex* first = quads[batches[i].begin].data();
        const int count = int(endOf(i) - batches[i].begin);
        SDL_RenderGeometryRaw(renderer, Pages::Texture(batches[i].page), &first->position.x, sizeof(Vertex),
                              reinterpret_cast<const SDL_Color*>(&first->color), sizeof(Vertex), &first->onPage.x,
                              sizeof(Vertex), count * 4, order.data(), count * 6, sizeof(int));
    }
}

}  // namespace engine
