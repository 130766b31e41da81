#include "game/board/land/Coast.h"

#include <map>

#include "game/board/cells/Area.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Coast)
REGISTER(Undergrowth)

void Coast::OnStarted() {
    std::map<std::pair<int, int>, const Ground*> land;
    const auto add = [&](vec3 at, const Ground* ground) {
        land[{int(std::lround(at.x)), int(std::lround(at.z))}] = ground;
    };
    for (const Area* area : Scenes::All<Area>()) {
        const auto* own = area->object.Get<AreaGround>();
        for (auto& cell : area->Cells()) add(cell->Position(), own ? own->ground.get() : nullptr);
    }
    for (const Mound& mound : mounds) add(vec3(mound.at.x, 0, mound.at.y), mound.ground.get());

    const auto isLand = [&](int x, int z) { return land.count({x, z}) > 0; };
    for (auto& [place, ground] : land) {
        const auto [x, z] = place;
        const vec3 at(x, 0, z);
        vec3 outwards(0);
        bool isShore = false;
        for (int i = 0; i < 9; ++i) {
            const int right = i % 3 - 1, up = i / 3 - 1;
            if (isLand(x + right, z + up)) continue;
            isShore = true;
            outwards += vec3(right, 0, up);
        }
        places.push_back({at, ground, isShore});
        if (isShore && outwards != vec3(0)) edges.push_back({at, glm::normalize(outwards)});
        // Discs between the cells make the shore smooth.
        for (auto [right, up] : {std::pair(1, 0), {0, 1}, {1, 1}, {1, -1}})
            if (isShore && isLand(x + right, z + up))
                places.push_back({at + vec3(right, 0, up) * 0.5f, ground, true});
    }
    const auto isFarther = [](const auto& a, const auto& b) { return a.at.z - a.at.x > b.at.z - b.at.x; };
    std::sort(places.begin(), places.end(), isFarther);
    std::sort(edges.begin(), edges.end(), isFarther);
}

void Coast::Draw(Painter& painter, const Flat& toWindow) {
    const Camera* camera = Camera::Main();
    if (!camera) return;
    const vec2 upwards(camera->WorldToWindow() * vec4(0, 1, 0, 0));
    constexpr float kStep = 0.05f, kShade = 0.72f;
    for (const Band& band : bands) {
        const int steps = int(band.wall / kStep);
        for (int step = 0; step <= steps; ++step) {
            const float part = steps > 0 ? float(step) / float(steps) : 1;
            Flat on = toWindow;
            on.origin += upwards * (band.height + band.wall * part);
            DrawBand(painter, on, band, glm::mix(kShade, 1.f, part));
        }
    }
}

void Coast::DrawBand(Painter& painter, const Flat& on, const Band& band, float light) const {
    const float now = float(std::fmod(Clock::GameTime(), 1000));
    for (const Place& place : places) {
        if (!place.isShore && band.tint != Tint::Top) continue;
        Color color = band.color * Color{light, light, light, 1};
        if (place.ground && band.tint == Tint::Side) color = color * place.ground->side;
        if (place.ground && band.tint == Tint::Top) color = color * place.ground->top;
        const float wave = std::sin(now * 1.3f + place.at.x * 0.9f + place.at.z * 0.6f);
        const float radius = band.radius + band.uneven * (Scatter(place.at, 1) - 0.5f) + band.swell * wave;
        const vec2 middle(object.ToLocal(place.at));
        painter.Draw(band.disc, {middle - radius, middle + radius}, on, color);
    }
}

void Undergrowth::Draw(Painter& painter, const Flat& toWindow) {
    if (!coast) return;
    int number = 10;
    for (const Kind& kind : kinds) {
        number += 10;
        for (const Coast::Edge& edge : coast->edges) {
            if (kind.pictures.empty() || Scatter(edge.at, number) > kind.chance) continue;
            if (kind.height < 0 && glm::dot(edge.outwards, object.Forward()) > -0.2f) continue;
            const vec3 along(edge.outwards.z, 0, -edge.outwards.x);
            const vec3 at = edge.at + edge.outwards * kind.distance + along * (Scatter(edge.at, number + 1) - 0.5f) * 0.7f +
                            vec3(0, kind.height, 0);
            const auto which = size_t(Scatter(edge.at, number + 2) * 0.999f * float(kind.pictures.size()));
            const Picture& picture = kind.pictures[which];
            const vec2 size = picture.Size() * 0.01f * (0.8f + 0.4f * Scatter(edge.at, number + 3));
            const vec2 foot(object.ToLocal(at));
            painter.Draw(picture, {foot - vec2(size.x / 2, 0), foot + vec2(size.x / 2, size.y)}, toWindow);
        }
    }
}

}  // namespace com::brenk::merge_game
