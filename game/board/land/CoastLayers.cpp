#include "game/board/land/CoastLayers.h"

#include "game/board/land/AreaGround.h"

namespace com::brenk::merge_game {

namespace {

using Band = Coast::Band;

constexpr vec2 kToCamera{0.7071f, -0.7071f};

uint32_t TintOf(const Ground* ground, Color Ground::*part) { return ground ? ToPixel(ground->*part) : ~0u; }

// What these bands look like together so far from the land.
Color ColorAt(const std::vector<Band>& bands, float distance) {
    Color color = bands.front().color.WithAlpha(0);
    for (const Band& band : bands) {
        if (distance >= band.radius) continue;
        const Color over =
            Blend(band.color, band.inner.value_or(band.color), Clamp01((band.radius - distance) / band.width));
        color = color.a > 0 ? Blend(color, over.WithAlpha(std::max(color.a, over.a)), over.a) : over;
    }
    return color;
}

}  // namespace

CoastLayers::CoastLayers(const std::vector<Band>& bands, const Survey& survey, int steps)
    : bands(bands), survey(survey), steps(steps) {
    for (const Band& band : bands)
        if (band.tint == Tint::Top) grass = band.radius;
}

std::vector<Layer> CoastLayers::All() const {
    std::vector<Layer> layers{Shallows(), Shore()};
    std::vector<Band> tops;
    for (const Band& band : bands) {
        if (band.wall > 0) layers.push_back(Wall(band));
        if (band.tint != Tint::Top) continue;
        if (steps == 1) tops.clear();  // from afar nobody sees that one lies lower than the next
        tops.push_back(band);
        if (steps == 1 || &band == &bands.back()) layers.push_back(Rim(tops));
    }
    layers.push_back(Inland(bands.back().color));
    return layers;
}

// --- The water and the beach ---

// The outermost band runs out into the sea so softly that large squares will do. It reaches under the others, as far as
// the middle of a square may lie farther from two shores than all its corners.
Layer CoastLayers::Shallows() const {
    const int width = steps == 1 ? 4 : 8;
    const float under = 0.15f * float(width);
    const Band& band = bands.front();
    const auto isPart = [&](int x, int y) {
        return AnyCorner(x, y, width, [&](float distance) { return distance < band.radius; }) &&
               AnyCorner(x, y, width, [&](float distance) { return distance > band.radius - band.width - under; });
    };
    const auto cornerAt = [&](int x, int y) {
        return Patch::Corner{.at = survey.PointAt(x, y), .height = band.height, .along = survey.DistanceOf(x, y)};
    };
    const auto colorAt = [band](float distance) { return ColorAt({band}, distance); };
    return {Ramp(band.radius - band.width, band.radius, colorAt), LaySquares(survey, width, isPart, cornerAt)};
}

// All others, up to the land. Where the foam bends sharply, and where that of two shores meets, small squares lie over
// the large ones.
Layer CoastLayers::Shore() const {
    constexpr float kUnderLand = 0.15f, kMovesAlong = 0.55f, kFoam = 0.3f, kSharp = 0.03f;
    std::vector<Band> all;
    for (size_t i = 1; i < bands.size() && bands[i].tint == Tint::Own; ++i) all.push_back(bands[i]);
    if (all.empty()) return {Ramp(0, 1, [](float) { return Color::Clear; }), {}};
    const float farthest = all.front().radius, nearest = grass - kUnderLand;
    const Band& foam = *std::ranges::max_element(all, {}, &Band::swell);

    const auto isPart = [&](int x, int y) {
        return AnyCorner(x, y, steps, [&](float distance) { return distance < farthest; }) &&
               AnyCorner(x, y, steps, [&](float distance) { return distance > nearest; }) && !IsHidden(x, y);
    };
    const auto cornerAt = [&](int x, int y) {
        const vec2 at = survey.PointAt(x, y);
        const float distance = survey.DistanceOf(x, y), phase = at.x * 0.9f + at.y * 0.6f;
        const float swell = foam.swell * Clamp01(1 - std::abs(distance - foam.radius) / kMovesAlong);
        return Patch::Corner{.at = at,
                             .height = HeightAt(distance),
                             .along = distance,
                             .swell = swell * vec2(std::sin(phase), std::cos(phase))};
    };
    const auto isSharp = [&](int x, int y) {
        const int left = x / steps * steps, front = y / steps * steps;
        return std::abs(survey.DistanceOf(left + 1, front + 1) - foam.radius) < kFoam && isPart(left, front) &&
               Bend(left, front) > kSharp;
    };
    Layer shore{Ramp(nearest, farthest + 0.3f, [all](float distance) { return ColorAt(all, distance); }),
                LaySquares(survey, steps, isPart, cornerAt)};
    if (steps > 1) Append(shore.patches, LaySquares(survey, 1, isSharp, cornerAt));
    return shore;
}

float CoastLayers::HeightAt(float distance) const {
    const Band* outer = &bands.front();
    for (const Band& band : bands) {
        if (band.tint != Tint::Own) break;
        if (band.radius <= distance)
            return glm::mix(band.height, outer->height,
                            Clamp01((distance - band.radius) / std::max(outer->radius - band.radius, 0.001f)));
        outer = &band;
    }
    return outer->height;
}

// --- The land ---

// Where it falls to the beach, on the side of the camera.
Layer CoastLayers::Wall(const Band& band) const {
    constexpr float kUnderGrass = 0.06f, kFoot = -0.05f;  // its lower end is soft
    constexpr size_t kInPatch = 100;
    const auto colorAt = [band](float height) {
        const Color inShade = band.color * Color{0.7f, 0.7f, 0.7f, 1};
        return Blend(inShade, band.color, Clamp01(height / band.wall)).WithAlpha(height > 0 ? 1 : 0);
    };
    Layer wall{Ramp(kFoot, band.wall, colorAt), {}};
    for (const auto& [from, to] : survey.LineAt(band.radius, steps)) {
        if (glm::dot(from.outwards + to.outwards, kToCamera) < -0.3f) continue;
        if (wall.patches.empty() || wall.patches.back().areas.size() == kInPatch) wall.patches.emplace_back();
        Patch& patch = wall.patches.back();
        const auto corner = [&](const Survey::Point& point, float height) {
            const vec2 at = point.at - point.outwards * (height > 0 ? kUnderGrass : 0);
            return patch.Add({at, band.height + height, height, TintOf(point.ground, &Ground::side)});
        };
        patch.areas.push_back({corner(from, band.wall), corner(to, band.wall), corner(to, kFoot), corner(from, kFoot)});
    }
    return wall;
}

// The outermost part of its top.
Layer CoastLayers::Rim(const std::vector<Band>& tops) const {
    constexpr float kReach = 0.6f;
    const Band &outermost = tops.front(), &band = tops.back();
    const auto isPart = [&](int x, int y) {
        return !IsInland(x, y) && AnyCorner(x, y, steps, [&](float distance) { return distance < outermost.radius; });
    };
    const auto cornerAt = [&](int x, int y) {
        return Patch::Corner{survey.PointAt(x, y), band.height, survey.DistanceOf(x, y), TopAt(x, y)};
    };
    const auto colorAt = [tops](float distance) {
        Color color = tops.front().color.WithAlpha(0);
        for (const Band& top : tops)
            if (distance < top.radius) color = top.color.WithAlpha(1);
        return color;
    };
    return {Ramp(band.radius - kReach, band.radius + kReach, colorAt), LaySquares(survey, steps, isPart, cornerAt)};
}

// The rest. Where the ground is the same all along a row, one area will do; it reaches a little under those beside it,
// so that no crack shows.
Layer CoastLayers::Inland(const Color& color) const {
    constexpr int kWidth = 2, kRowsInPatch = 8;
    constexpr float kUnder = 0.03f;
    const auto isPlain = [&](int x, int y) {
        const uint32_t top = TopAt(x, y);
        return IsInland(x, y) && top == TopAt(x + kWidth, y) && top == TopAt(x, y + kWidth) &&
               top == TopAt(x + kWidth, y + kWidth);
    };
    Layer land{Ramp(0, 1, [color](float) { return color; }), {}};
    const auto end = survey.Size() - kWidth;
    for (int y = 0; y < end.y; y += kWidth) {
        if (y / kWidth % kRowsInPatch == 0) land.patches.emplace_back();
        Patch& patch = land.patches.back();
        for (int x = 0, next; x < end.x; x = next) {
            next = x + kWidth;
            if (!isPlain(x, y)) continue;
            while (next < end.x && isPlain(next, y)) next += kWidth;
            const vec2 min = survey.PointAt(x, y) - kUnder, max = survey.PointAt(next, y + kWidth) + kUnder;
            const auto corner = [&](float right, float back) {
                return patch.Add({.at = {right, back}, .tint = TopAt(x, y)});
            };
            patch.areas.push_back(
                {corner(min.x, min.y), corner(max.x, min.y), corner(max.x, max.y), corner(min.x, max.y)});
        }
    }
    const auto isMixed = [&](int x, int y) { return IsInland(x, y) && !isPlain(x, y); };
    const auto cornerAt = [&](int x, int y) { return Patch::Corner{.at = survey.PointAt(x, y), .tint = TopAt(x, y)}; };
    Append(land.patches, LaySquares(survey, kWidth, isMixed, cornerAt));
    return land;
}

// --- The survey ---

template <class Test> bool CoastLayers::AnyCorner(int x, int y, int width, Test test) const {
    return test(survey.DistanceOf(x, y)) || test(survey.DistanceOf(x + width, y)) ||
           test(survey.DistanceOf(x + width, y + width)) || test(survey.DistanceOf(x, y + width));
}

// Whether the square of two steps around a point lies wholly on the land, away from the shore.
bool CoastLayers::IsInland(int x, int y) const {
    constexpr float kRim = 0.05f;
    return !AnyCorner(x & ~1, y & ~1, 2, [&](float distance) { return distance >= grass - kRim; });
}

// Whether the top of the land hides a square of the beach behind it.
bool CoastLayers::IsHidden(int x, int y) const {
    constexpr float kSure = 0.15f, kBehind = 1.43f;  // so much of the ground is hidden by what is one unit high
    const float step = survey.PointAt(1, 0).x - survey.PointAt(0, 0).x;
    const auto isBehind = [&](int x, int y) {
        const float hidden = -HeightAt(survey.DistanceOf(x, y)) * kBehind;
        const glm::ivec2 before = glm::ivec2(x, y) + glm::ivec2(glm::round(kToCamera * hidden / step));
        return survey.DistanceOf(before.x, before.y) < grass - kSure;
    };
    return isBehind(x, y) && isBehind(x + steps, y) && isBehind(x + steps, y + steps) && isBehind(x, y + steps);
}

// How much the points within a square of two steps differ from what its corners promise.
float CoastLayers::Bend(int x, int y) const {
    const auto at = [&](int right, int back) { return survey.DistanceOf(x + right, y + back); };
    const auto differs = [](float middle, float a, float b) { return std::abs(middle - (a + b) / 2); };
    return std::max({differs(at(1, 0), at(0, 0), at(2, 0)), differs(at(0, 1), at(0, 0), at(0, 2)),
                     differs(at(2, 1), at(2, 0), at(2, 2)), differs(at(1, 2), at(0, 2), at(2, 2)),
                     differs(at(1, 1), at(0, 0), at(2, 2))});
}

uint32_t CoastLayers::TopAt(int x, int y) const { return TintOf(survey.GroundAt(x, y), &Ground::top); }

}  // namespace com::brenk::merge_game
