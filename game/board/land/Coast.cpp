#include "game/board/land/Coast.h"

#include "game/board/land/AreaGround.h"
#include "game/board/land/GroundView.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Coast)
REGISTER(Undergrowth)

void Coast::OnStarted() { FindEdges(FindLand()); }

// Once, when it is first seen: it takes a while.
void Coast::LayOut() {
    constexpr float kReach = 5, kStep = 0.2f;
    const Survey survey(FindLand(), uneven, kReach, kStep);
    for (const Band& band : bands) pieces.push_back(survey.LineAt(band.radius));
    LayWater(survey);
    LayGround(survey);
}

void Coast::FindEdges(const Land& land) {
    for (const auto& [place, ground] : land) {
        const auto [x, z] = place;
        vec3 outwards(0);
        for (auto [right, up] : {std::pair(1, 0), {0, 1}, {-1, 0}, {0, -1}})
            if (!land.contains({x + right, z + up})) outwards += vec3(right, 0, up);
        if (outwards != vec3(0)) edges.push_back({vec3(x, 0, z), glm::normalize(outwards), ground});
    }
    std::ranges::sort(edges, [](const Edge& a, const Edge& b) { return a.at.z - a.at.x > b.at.z - b.at.x; });
}

// The bands leave small gaps where the shore bends inwards; there the bed shows, which looks the same.
Color Coast::ColorAt(float distance) const {
    Color color = Color::Clear;
    for (const Band& band : bands) {
        if (band.tint != Tint::Own || distance >= band.radius) continue;
        const Color over =
            Blend(band.color, band.inner.value_or(band.color), Clamp01((band.radius - distance) / band.width));
        color = color.a > 0 ? Blend(color, over.WithAlpha(std::max(color.a, over.a)), over.a) : over;
    }
    return color;
}

float Coast::GrassRadius() const {
    float radius = 0;
    for (const Band& band : bands)
        if (band.tint == Tint::Top) radius = band.radius;
    return radius;
}

void Coast::LayWater(const Survey& survey) {
    float farthest = 0;
    for (const Band& band : bands) farthest = std::max(farthest, band.radius);
    const auto isNear = [&](size_t point) { return survey.DistanceOf(point) < farthest; };
    const auto isUnderGrass = [&, grass = GrassRadius()](size_t point) {
        return survey.DistanceOf(point) < grass - 0.4f;
    };

    survey.ForEachSquare([&](vec2 min, vec2 max, const std::array<size_t, 4>& corners) {
        if (std::ranges::none_of(corners, isNear)) return;
        if (std::ranges::all_of(corners, isUnderGrass)) return;
        Bed& bed = water.emplace_back(Bed{min, max, {}});
        for (size_t i = 0; i < 4; ++i) bed.colors[i] = ColorAt(survey.DistanceOf(corners[i]));
    });
}

void Coast::LayGround(const Survey& survey) {
    const auto isUnderGrass = [&, grass = GrassRadius()](size_t point) { return survey.DistanceOf(point) < grass; };
    survey.ForEachSquare([&](vec2 min, vec2 max, const std::array<size_t, 4>& corners) {
        if (!std::ranges::all_of(corners, isUnderGrass)) return;
        Bed& bed = ground.emplace_back(Bed{min, max, {}});
        for (size_t i = 0; i < 4; ++i) {
            const Ground* below = survey.GroundAt(corners[i]);
            bed.colors[i] = below ? below->top : Color::White;
        }
    });
}

namespace {

Color Mixed(const Color& color, const Ground* ground, Tint tint) {
    if (!ground || tint == Tint::Own) return color;
    return color * (tint == Tint::Top ? ground->top : ground->side);
}

}  // namespace

void Coast::Draw(Painter& painter, const Flat&) {
    const Camera* camera = Camera::Main();
    if (!camera || bands.empty()) return;
    if (pieces.empty()) LayOut();
    const GroundView view(camera->WorldToWindow());
    DrawBed(painter, view, water, bands.front().height);
    bool isGroundDrawn = false;
    for (size_t i = 0; i < pieces.size(); ++i) {
        if (bands[i].tint == Tint::Top && !std::exchange(isGroundDrawn, true)) DrawBed(painter, view, ground, 0);
        if (bands[i].color.a > 0) DrawBand(painter, view, bands[i], pieces[i]);  // else the bed alone shows it
    }
}

// Neighbours share their corners to the last bit, so that no crack shows between them.
void Coast::DrawBed(Painter& painter, const GroundView& view, const std::vector<Bed>& bed, float height) const {
    for (const auto& [min, max, colors] : bed)
        if (view.Sees(min))
            painter.Fill({{view(min, height), colors[0]},
                          {view({max.x, min.y}, height), colors[1]},
                          {view(max, height), colors[2]},
                          {view({min.x, max.y}, height), colors[3]}});
}

// The outer side fades within a pixel, so that it is smooth.
void Coast::DrawBand(Painter& painter, const GroundView& view, const Band& band,
                     const std::vector<Survey::Piece>& line) const {
    const auto now = float(std::fmod(Clock::GameTime(), 1000));
    const auto corner = [&](const Survey::Point& point, float inwards, float height, const Color& color) {
        const float wave =
            band.swell > 0 ? band.swell * std::sin(now * 1.3f + point.at.x * 0.9f + point.at.y * 0.6f) : 0;
        const vec2 at = point.at + point.outwards * (wave - inwards);
        return Painter::Corner{view(at, band.height + height), Mixed(color, point.ground, band.tint)};
    };
    constexpr Color kShade{0.7f, 0.7f, 0.7f, 1};
    const bool isWall = band.wall > 0;
    const Color inner = isWall ? band.color * kShade : band.inner.value_or(band.color);
    const Color gone = (isWall ? inner : band.color).WithAlpha(0);
    const float fade = -1.1f * view.pixel;
    for (const auto& [from, to] : line) {
        if (!view.Sees(from.at)) continue;
        const Painter::Corner a = corner(from, 0, band.wall, band.color), b = corner(to, 0, band.wall, band.color);
        const float inwards = isWall ? 0 : band.width;
        const Painter::Corner c = corner(to, inwards, 0, inner), d = corner(from, inwards, 0, inner);
        painter.Fill({a, b, c, d});
        painter.Fill({corner(from, fade, 0, gone), corner(to, fade, 0, gone), isWall ? c : b, isWall ? d : a});
    }
}

void Undergrowth::Draw(Painter& painter, const Flat& toWindow) {
    if (!coast) return;
    int number = 10;
    for (const Kind& kind : kinds) {
        number += 10;
        for (const Coast::Edge& edge : coast->edges) {
            if (Scatter(edge.at, number) > kind.chance) continue;
            const auto& pictures = kind.pictures.empty() && edge.ground ? edge.ground->growth : kind.pictures;
            if (pictures.empty()) continue;
            if (kind.height < 0 && glm::dot(edge.outwards, object.Forward()) > -0.2f) continue;
            const vec3 along(edge.outwards.z, 0, -edge.outwards.x);
            const vec3 at = edge.at + edge.outwards * kind.distance +
                            along * (Scatter(edge.at, number + 1) - 0.5f) * 0.7f + vec3(0, kind.height, 0);
            const auto which = size_t(Scatter(edge.at, number + 2) * 0.999f * float(pictures.size()));
            const Picture& picture = pictures[which];
            const vec2 size = picture.Size() * 0.01f * (0.8f + 0.4f * Scatter(edge.at, number + 3));
            const vec2 foot(object.ToLocal(at));
            painter.Draw(picture, {foot - vec2(size.x / 2, 0), foot + vec2(size.x / 2, size.y)}, toWindow);
        }
    }
}

}  // namespace com::brenk::merge_game
