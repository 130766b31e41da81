#include "game/board/land/Coast.h"

#include <map>

#include "game/board/cells/Area.h"
#include "game/board/land/AreaGround.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Coast)

void Coast::OnStarted() {
    std::map<std::pair<int, int>, const Ground*> land;
    for (const Area* area : Scenes::All<Area>()) {
        const auto* ground = area->object.Get<AreaGround>();
        for (auto& cell : area->Cells()) {
            const vec3 at = cell->Position();
            land[{int(std::lround(at.x)), int(std::lround(at.z))}] = ground ? ground->ground.get() : nullptr;
        }
    }
    const auto isLand = [&](int x, int z) { return land.count({x, z}) > 0; };
    for (auto& [place, ground] : land) {
        const auto [x, z] = place;
        bool isShore = false;
        for (int i = 0; i < 9; ++i) isShore |= !isLand(x + i % 3 - 1, z + i / 3 - 1);
        places.push_back({vec3(x, 0, z), ground, isShore});
        // Discs between the cells make the shore smooth.
        for (auto [right, up] : {std::pair(1, 0), {0, 1}, {1, 1}, {1, -1}})
            if (isShore && isLand(x + right, z + up))
                places.push_back({vec3(x, 0, z) + vec3(right, 0, up) * 0.5f, ground, true});
    }
    std::sort(places.begin(), places.end(),
              [](const Place& a, const Place& b) { return a.at.z - a.at.x > b.at.z - b.at.x; });
}

void Coast::Draw(Painter& painter, const Flat& toWindow) {
    const Camera* camera = Camera::Main();
    if (!camera) return;
    const vec2 upwards(camera->WorldToWindow() * vec4(0, 1, 0, 0));
    for (const Band& band : bands) {
        Flat on = toWindow;
        on.origin += upwards * band.height;
        for (const Place& place : places) {
            const bool isTop = band.tint == Tint::Top;
            if (!place.isShore && !isTop) continue;
            float radius = band.radius + band.uneven * (Scatter(place.at, 1) - 0.5f);
            if (band.swell > 0)
                radius += band.swell * std::sin(float(Clock::GameTime()) * 1.3f + place.at.x * 0.9f + place.at.z * 0.6f);
            Color color = band.color;
            if (place.ground && band.tint != Tint::Own) color = color * (isTop ? place.ground->top : place.ground->side);
            const vec2 middle(object.ToLocal(place.at));
            painter.Draw(disc, {middle - radius, middle + radius}, on, color);
        }
    }
}

}  // namespace com::brenk::merge_game
