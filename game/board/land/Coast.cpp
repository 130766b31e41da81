#include "game/board/land/Coast.h"

#include "game/board/cells/Area.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Coast)
REGISTER(Undergrowth)

// How far each point of a fine grid lies from the land, and from which place of it.
struct Coast::Survey {
    static constexpr float kStep = 0.2f, kReach = 5;

    explicit Survey(std::vector<Place> around) : places(std::move(around)) {
        if (places.empty()) return;
        vec2 min(INFINITY), max(-INFINITY);
        for (const Place& place : places) min = glm::min(min, place.at), max = glm::max(max, place.at);
        origin = min - kReach;
        size = glm::ivec2((max - min + 2 * kReach) / kStep) + 1;
        distances.assign(size_t(size.x * size.y), INFINITY);
        nearest.assign(distances.size(), 0);
        for (size_t i = 0; i < places.size(); ++i) Spread(i);
    }

    void Spread(size_t which) {
        const glm::ivec2 middle((places[which].at - origin) / kStep);
        const int reach = int(kReach / kStep);
        for (int y = std::max(middle.y - reach, 0); y < std::min(middle.y + reach, size.y); ++y)
            for (int x = std::max(middle.x - reach, 0); x < std::min(middle.x + reach, size.x); ++x) {
                const size_t at = IndexOf(x, y);
                const float distance = DistanceTo(which, PointAt(x, y));
                if (distance >= distances[at]) continue;
                distances[at] = distance;
                nearest[at] = which;
            }
    }

    size_t IndexOf(int x, int y) const { return size_t(y * size.x + x); }
    vec2 PointAt(int x, int y) const { return origin + vec2(x, y) * kStep; }
    float DistanceTo(size_t which, vec2 point) const {
        return glm::distance(places[which].at, point) - places[which].reach;
    }

    // Where the line at `radius` crosses the way between two neighbours of the grid.
    Point Cross(glm::ivec2 a, glm::ivec2 b, float radius) const {
        const size_t i = IndexOf(a.x, a.y), j = IndexOf(b.x, b.y);
        const float part = (radius - distances[i]) / (distances[j] - distances[i]);
        const vec2 point = glm::mix(PointAt(a.x, a.y), PointAt(b.x, b.y), part);
        const bool isFirst = DistanceTo(nearest[i], point) < DistanceTo(nearest[j], point);
        const Place& place = places[isFirst ? nearest[i] : nearest[j]];
        return {point, glm::normalize(point - place.at), place.ground};
    }

    std::vector<Piece> LineAt(float radius) const {
        std::vector<Piece> line;
        for (int y = 0; y + 1 < size.y; ++y)
            for (int x = 0; x + 1 < size.x; ++x) {
                const glm::ivec2 corners[] = {{x, y}, {x + 1, y}, {x + 1, y + 1}, {x, y + 1}};
                std::vector<Point> crossed;
                for (int side = 0; side < 4; ++side) {
                    const glm::ivec2 a = corners[side], b = corners[(side + 1) % 4];
                    const bool isInside = distances[IndexOf(a.x, a.y)] < radius;
                    if (isInside != (distances[IndexOf(b.x, b.y)] < radius)) crossed.push_back(Cross(a, b, radius));
                }
                for (size_t i = 0; i + 1 < crossed.size(); i += 2) line.push_back({crossed[i], crossed[i + 1]});
            }
        std::ranges::sort(line, [](const Piece& a, const Piece& b) {
            return a.from.at.y - a.from.at.x > b.from.at.y - b.from.at.x;  // farther from the camera
        });
        return line;
    }

    // Each square of so many steps, with the points at its corners in their order around it.
    template <class Visit> void ForEachSquare(int steps, Visit visit) const {
        for (int y = 0; y + steps < size.y; y += steps)
            for (int x = 0; x + steps < size.x; x += steps)
                visit(PointAt(x, y), PointAt(x + steps, y + steps),
                      std::array{IndexOf(x, y), IndexOf(x + steps, y), IndexOf(x + steps, y + steps),
                                 IndexOf(x, y + steps)});
    }

    std::vector<Place> places;
    vec2 origin{0};
    glm::ivec2 size{0};
    std::vector<float> distances;
    std::vector<size_t> nearest;
};

void Coast::OnStarted() { FindEdges(FindLand()); }

// Once, when it is first seen: it takes a while.
void Coast::LayOut() {
    const Survey survey(PlacesOn(FindLand()));
    for (const Band& band : bands) pieces.push_back(survey.LineAt(band.radius));
    LayWater(survey);
    LayGround(survey);
}

Coast::Land Coast::FindLand() {
    Land land;
    for (const Area* area : Scenes::All<Area>()) {
        const auto* own = area->object.Get<AreaGround>();
        for (auto& cell : area->Cells()) land[PlaceOnBoard(cell->Position())] = own ? own->ground.get() : nullptr;
    }
    for (const Mound* mound : Scenes::All<Mound>()) {
        const vec3 toCorner = vec3(mound->size.x - 1, 0, mound->size.y - 1) / 2.f;
        const auto [left, front] = PlaceOnBoard(mound->object.Position() - toCorner);
        for (int x = 0; x < int(mound->size.x); ++x)
            for (int z = 0; z < int(mound->size.y); ++z) land[{left + x, front + z}] = mound->ground.get();
    }
    return land;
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

// Further ones between the cells make the shore smooth.
std::vector<Coast::Place> Coast::PlacesOn(const Land& land) const {
    std::vector<Place> places;
    for (const auto& [place, ground] : land) {
        const auto [x, z] = place;
        const float reach = uneven * (Scatter(vec3(x, 0, z), 1) - 0.5f);
        places.push_back({vec2(x, z), ground, reach});
        for (auto [right, up] : {std::pair(1, 0), {0, 1}, {1, 1}, {1, -1}})
            if (land.contains({x + right, z + up}))
                places.push_back({vec2(x, z) + vec2(right, up) * 0.5f, ground, reach});
    }
    return places;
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
    const auto isNear = [&](size_t point) { return survey.distances[point] < farthest; };
    const auto isUnderGrass = [&, grass = GrassRadius()](size_t point) {
        return survey.distances[point] < grass - 0.4f;
    };

    survey.ForEachSquare(2, [&](vec2 min, vec2 max, const std::array<size_t, 4>& corners) {
        if (std::ranges::none_of(corners, isNear)) return;
        if (std::ranges::all_of(corners, isUnderGrass)) return;
        Bed& bed = water.emplace_back(Bed{min, max, {}});
        for (size_t i = 0; i < 4; ++i) bed.colors[i] = ColorAt(survey.distances[corners[i]]);
    });
}

void Coast::LayGround(const Survey& survey) {
    const auto isUnderGrass = [&, grass = GrassRadius()](size_t point) { return survey.distances[point] < grass; };
    survey.ForEachSquare(1, [&](vec2 min, vec2 max, const std::array<size_t, 4>& corners) {
        if (!std::ranges::all_of(corners, isUnderGrass)) return;
        Bed& bed = ground.emplace_back(Bed{min, max, {}});
        for (size_t i = 0; i < 4; ++i) {
            const Ground* below = survey.places[survey.nearest[corners[i]]].ground;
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

// From places on the ground to pixels of the window.
struct Coast::View {
    explicit View(const glm::mat4& toWindow)
        : x(toWindow[0]),
          y(toWindow[1]),
          z(toWindow[2]),
          origin(toWindow[3]),
          pixel(1 / glm::length(y)),
          now(float(std::fmod(Clock::GameTime(), 1000))) {}

    vec2 operator()(vec2 place, float height) const { return origin + x * place.x + y * height + z * place.y; }

    bool Sees(vec2 place) const {
        const vec2 at = (*this)(place, 0), margin(2 / pixel);
        return glm::all(glm::greaterThan(at, -margin)) && glm::all(glm::lessThan(at, Screen::Size() + margin));
    }

    vec2 x, y, z, origin;
    float pixel;  // its size in the world
    float now;
};

void Coast::Draw(Painter& painter, const Flat&) {
    const Camera* camera = Camera::Main();
    if (!camera || bands.empty()) return;
    if (pieces.empty()) LayOut();
    const View view(camera->WorldToWindow());
    DrawBed(painter, view, water, bands.front().height);
    bool isGroundDrawn = false;
    for (size_t i = 0; i < pieces.size(); ++i) {
        if (bands[i].tint == Tint::Top && !std::exchange(isGroundDrawn, true)) DrawBed(painter, view, ground, 0);
        if (bands[i].color.a > 0) DrawBand(painter, view, bands[i], pieces[i]);  // else the bed alone shows it
    }
}

// Neighbours share their corners to the last bit, so that no crack shows between them.
void Coast::DrawBed(Painter& painter, const View& view, const std::vector<Bed>& bed, float height) const {
    for (const auto& [min, max, colors] : bed)
        if (view.Sees(min))
            painter.Fill({{view(min, height), colors[0]},
                          {view({max.x, min.y}, height), colors[1]},
                          {view(max, height), colors[2]},
                          {view({min.x, max.y}, height), colors[3]}});
}

// The outer side fades within a pixel, so that it is smooth.
void Coast::DrawBand(Painter& painter, const View& view, const Band& band, const std::vector<Piece>& line) const {
    const auto corner = [&](const Point& point, float inwards, float height, const Color& color) {
        const float wave =
            band.swell > 0 ? band.swell * std::sin(view.now * 1.3f + point.at.x * 0.9f + point.at.y * 0.6f) : 0;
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
