#include "game/board/land/Coast.h"

#include <set>

#include "game/board/land/AreaLayout.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Coast)

void Coast::OnStarted() {
    std::set<std::pair<int, int>> land;
    const auto key = [](vec3 at) { return std::pair(int(std::lround(at.x)), int(std::lround(at.z))); };
    for (AreaLayout* layout : Scenes::All<AreaLayout>())
        for (auto& cell : layout->object.Get<Area>()->cells) {
            places.push_back({cell->object.Position(), layout->ground.get(), false});
            land.insert(key(places.back().at));
        }
    for (Place& place : places)
        for (int x = -1; x <= 1; ++x)
            for (int z = -1; z <= 1; ++z)
                if (!land.count(key(place.at + vec3(x, 0, z)))) place.isShore = true;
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
