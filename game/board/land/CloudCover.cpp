#include "game/board/land/CloudCover.h"

#include "game/board/Area.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(CloudCover)

void CloudCover::OnStarted() {
    auto* area = object.GetAbove<Area>();
    if (!area || area->isUnlocked || clouds.empty()) return;
    for (auto& cell : area->cells) {
        const vec3 at = cell->object.Position();
        if (Scatter(at, 3) > density) continue;
        const vec3 aside(Scatter(at, 4) - 0.5f, 0, Scatter(at, 5) - 0.5f);
        const size_t kind = size_t(Scatter(at, 6) * 0.999f * float(clouds.size()));
        GameObject& cloud = clouds[kind].CopyAt(at + aside * 0.7f, &object);
        cloud.SetLocalScale(vec3(0.85f + 0.35f * Scatter(at, 7)));
        if (auto* picture = cloud.GetBelow<SpriteRenderer>()) picture->flipX = Scatter(at, 8) > 0.5f;
    }
}

}  // namespace com::brenk::merge_game
