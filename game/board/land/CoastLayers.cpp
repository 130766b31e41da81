#include "game/board/land/CoastLayers.h"

#include <set>

#include "game/board/land/AreaGround.h"

namespace com::brenk::merge_game {

namespace {

using Band = Coast::Band;

constexpr vec2 kToCamera{0.7071f, -0.7071f};

uint32_t TintOf(const Ground* ground, Color Ground::*part) { return ground ? ToPixel(ground->*part) : ~0u; }

// The colour that all these bands have together at `distance` from the land.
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

constexpr float kSoftEdge = 0.06f;  // the lines of a ramp need some room beyond the last one

}  // namespace

// The strips reach as far as the second band: the outermost one is drawn in squares alone. Squares that are twice as
// wide miss a bend by four times as much, and so may the outline.
CoastLayers::CoastLayers(const std::vector<Band>& bands, const Survey& survey, int steps)
    : bands(bands),
      survey(survey),
      steps(steps),
      grass(bands.back().radius),
      outline(survey, grass, bands[std::min<size_t>(1, bands.size() - 1)].radius + kSoftEdge - grass,
              0.0125f * float(steps * steps)) {}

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

// All bands between the outermost one and the land. Where two shores meet, and strips would lie over each other, there
// are squares below them.
Layer CoastLayers::Shore() const {
    constexpr float kUnderLand = 0.15f, kMovesAlong = 0.55f, kEven = 0.85f;
    std::vector<Band> all;
    for (size_t i = 1; i < bands.size() && bands[i].tint == Tint::Own; ++i) all.push_back(bands[i]);
    if (all.empty()) return {Ramp(0, 1, [](float) { return Color::Clear; }), {}};
    const float farthest = all.front().radius, nearest = grass - kUnderLand;
    const Band& foam = *std::ranges::max_element(all, {}, &Band::swell);

    const auto cornerAt = [&](vec2 at) {
        const float distance = survey.DistanceAt(at), phase = at.x * 0.9f + at.y * 0.6f;
        const float swell = foam.swell * Clamp01(1 - std::abs(distance - foam.radius) / kMovesAlong);
        return Patch::Corner{.at = at,
                             .height = HeightAt(distance),
                             .along = distance,
                             .swell = swell * vec2(std::sin(phase), std::cos(phase))};
    };
    const auto isUneven = [&](int x, int y) { return glm::length(survey.SlopeAt(survey.PointAt(x, y))) < kEven; };
    const auto isPart = [&](int x, int y) {
        return AnyCorner(x, y, steps, [&](float distance) { return distance < farthest; }) &&
               AnyCorner(x, y, steps, [&](float distance) { return distance > grass; }) &&
               (isUneven(x, y) || isUneven(x + steps, y) || isUneven(x, y + steps) || isUneven(x + steps, y + steps));
    };
    const auto rowAt = [&](const Outline::Point& point) {
        return std::array{cornerAt(point.Out(nearest - grass)), cornerAt(point.Out(foam.radius - grass)),
                          cornerAt(point.Out(farthest + kSoftEdge - grass))};
    };
    Layer shore{Ramp(nearest, farthest + 0.3f, [all](float distance) { return ColorAt(all, distance); }),
                LaySquares(survey, steps, isPart, [&](int x, int y) { return cornerAt(survey.PointAt(x, y)); })};
    Append(shore.patches, outline.LayStrips(rowAt));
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

// Where the land falls to the beach, on the side of the camera.
Layer CoastLayers::Wall(const Band& band) const {
    constexpr float kUnderGrass = 0.06f, kFoot = -0.05f;  // its lower end is soft
    const auto colorAt = [band](float height) {
        const Color inShade = band.color * Color{0.7f, 0.7f, 0.7f, 1};
        return Blend(inShade, band.color, Clamp01(height / band.wall)).WithAlpha(height > 0 ? 1 : 0);
    };
    const auto rowAt = [&](const Outline::Point& point) {
        const auto cornerAt = [&](float height) {
            const vec2 at = point.at - point.outwards * (height > 0 ? kUnderGrass : 0);
            return Patch::Corner{at, band.height + height, height, TintOf(point.ground, &Ground::side)};
        };
        return std::array{cornerAt(band.wall), cornerAt(kFoot)};
    };
    return {Ramp(kFoot, band.wall, colorAt), outline.LayStrips(rowAt, kToCamera)};
}

// The outermost part of the land's top.
Layer CoastLayers::Rim(const std::vector<Band>& tops) const {
    constexpr float kReach = 0.6f;
    const Band& band = tops.back();
    const auto rowAt = [&](const Outline::Point& point) {
        const auto cornerAt = [&](float out) {
            return Patch::Corner{point.Out(out), band.height, grass + out, TintOf(point.ground, &Ground::top)};
        };
        return std::array{cornerAt(-kReach), cornerAt(tops.front().radius + kSoftEdge - grass)};
    };
    const auto colorAt = [tops](float distance) {
        Color color = tops.front().color.WithAlpha(0);
        for (const Band& top : tops)
            if (distance < top.radius) color = top.color.WithAlpha(1);
        return color;
    };
    return {Ramp(band.radius - kReach, band.radius + kReach, colorAt), outline.LayStrips(rowAt)};
}

// The rest of the land's top. As far as the ground stays the same, or changes in the same way, one area will do. It
// reaches a little under those beside it, so that no crack shows.
Layer CoastLayers::Inland(const Color& color) const {
    constexpr int kWidth = 2;
    constexpr size_t kInPatch = 32;
    constexpr float kUnder = 0.03f;
    Layer land{Ramp(0, 1, [color](float) { return color; }), {}};
    std::set<std::pair<int, int>> covered;
    const auto end = survey.Size() - kWidth;
    for (int y = 0; y < end.y; y += kWidth)
        for (int x = 0; x < end.x; x += kWidth) {
            if (!IsInland(x, y) || covered.contains({x, y})) continue;
            const std::array tops = TopsOf(x, y, kWidth);
            const auto areLike = [&](int left, int front, int right, int back) {
                for (int y = front; y < back; y += kWidth)
                    for (int x = left; x < right; x += kWidth)
                        if (!IsInland(x, y) || covered.contains({x, y}) || TopsOf(x, y, kWidth) != tops) return false;
                return right <= end.x && back <= end.y;
            };
            int right = x + kWidth, back = y + kWidth;
            if (tops[0] == tops[1] && tops[3] == tops[2])
                while (areLike(right, y, right + kWidth, back)) right += kWidth;
            if (tops[0] == tops[3] && tops[1] == tops[2])
                while (areLike(x, back, right, back + kWidth)) back += kWidth;
            for (int front = y; front < back; front += kWidth)
                for (int left = x; left < right; left += kWidth) covered.insert({left, front});

            if (land.patches.empty() || land.patches.back().areas.size() == kInPatch) land.patches.emplace_back();
            const vec2 min = survey.PointAt(x, y) - kUnder, max = survey.PointAt(right, back) + kUnder;
            land.patches.back().AddBox(min, max, tops);
        }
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

// The colours of the land's top at the corners of a square.
std::array<uint32_t, 4> CoastLayers::TopsOf(int x, int y, int width) const {
    return {TopAt(x, y), TopAt(x + width, y), TopAt(x + width, y + width), TopAt(x, y + width)};
}

uint32_t CoastLayers::TopAt(int x, int y) const { return TintOf(survey.GroundAt(x, y), &Ground::top); }

}  // namespace com::brenk::merge_game
