/*
 * Gathers corners and the areas between them, and fills them in one go with the colours of a ramp.
 * Adding a corner also widens the bounds, by which a patch outside the window is skipped. The
 * corners stay in places on the ground and are turned into pixels at each draw, where the waves
 * come in too.
 */
#include "game/board/land/Patch.h"

#include <numbers>

#include "game/board/land/GroundView.h"

namespace com::brenk::merge_game {

uint32_t Patch::Add(const Corner& corner) {
    // The bounds lie along axes turned by 45 degrees, and IsSeen must turn them back: (3, 1) is
    // kept as (4, -2), and (4 + 2) / 2 and (4 - 2) / 2 give (3, 1) again.
    const vec2 turned(corner.at.x + corner.at.y, corner.at.y - corner.at.x);
    min = glm::min(min, turned), max = glm::max(max, turned);
    corners.push_back(corner);
    return uint32_t(corners.size() - 1);
}

// An area is drawn as two triangles that meet between its first and its third corner.
void Patch::AddFolded(std::array<uint32_t, 4> area) {
    const auto [a, b, c, d] = area;
    // Starting one corner later moves the fold to the other diagonal, so that it joins the pair
    // with the greater sum of `along`.
    if (corners[a].along + corners[c].along < corners[b].along + corners[d].along) area = {b, c, d, a};
    areas.push_back(area);
}

void Patch::AddBox(vec2 from, vec2 to, const std::array<uint32_t, 4>& tints) {
    const uint32_t first = Add({.at = from, .tint = tints[0]});
    Add({.at = {to.x, from.y}, .tint = tints[1]});
    Add({.at = to, .tint = tints[2]});
    Add({.at = {from.x, to.y}, .tint = tints[3]});
    areas.push_back({first, first + 1, first + 2, first + 3});
}

bool Patch::IsSeen(const GroundView& view) const {
    constexpr float kHeight = 0.5f;  // of what stands or lies lower
    vec2 from(INFINITY), to(-INFINITY);
    for (const vec2 turned : {min, vec2(min.x, max.y), max, vec2(max.x, min.y)}) {
        const vec2 at = view(vec2(turned.x - turned.y, turned.x + turned.y) / 2.f, 0);
        from = glm::min(from, at), to = glm::max(to, at);
    }
    const float margin = kHeight / view.pixel;
    return glm::all(glm::greaterThan(to, vec2(-margin))) && glm::all(glm::lessThan(from, Screen::Size() + margin));
}

void Patch::Draw(Painter& painter, const GroundView& view, const Ramp& ramp) const {
    if (!IsSeen(view)) return;
    // Wrapped as a double, so that the float stays exact however long the game runs. A wave takes
    // about 4.8 seconds.
    const auto now = float(std::fmod(Clock::GameTime() * 1.3, 2 * std::numbers::pi));
    const vec2 wave(std::cos(now), std::sin(now));
    static std::vector<Painter::RampCorner> seen;
    seen.resize(corners.size());
    for (size_t i = 0; i < corners.size(); ++i) {
        const Corner& corner = corners[i];
        // Waves don't move the corner itself, only where it reads the ramp: a smaller `along`
        // shows colours from nearer the land, so the bands seem to push outwards.
        seen[i] = {view(corner.at, corner.height), corner.along - glm::dot(corner.swell, wave), corner.tint};
    }
    painter.Fill(ramp, 1 / view.pixel, seen, areas);
}

}  // namespace com::brenk::merge_game
