#include "game/board/land/CloudCover.h"

#include <map>

#include "game/board/cells/Area.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(CloudCover)

void CloudCover::OnStarted() {
    auto* area = object.GetAbove<Area>();
    if (!area || area->IsAreaUnlock() || clouds.empty()) return;
    std::map<int, CloudConfig> diagonals;  // they part one after another
    for (auto& cell : area->Cells()) {
        // On every third cell, each row a step aside from the one before: so they lie evenly.
        const vec3 at = cell->Position();
        const auto [x, z] = PlaceOnBoard(at);
        if ((x + 2 * z) % 3 != 0) continue;
        const vec3 aside(Scatter(at, 4) - 0.5f, 0, Scatter(at, 5) - 0.5f);
        const size_t kind = size_t(Scatter(at, 6) * 0.999f * float(clouds.size()));
        GameObject& cloud = clouds[kind].CopyAt(at + aside * 0.6f, &object);
        cloud.SetLocalScale(vec3(0.8f + 0.35f * Scatter(at, 7)));
        if (GameObject* picture = cloud.Child("Picture")) picture->Get<SpriteRenderer>()->flipX = Scatter(at, 8) > 0.5f;
        auto& bunch = diagonals[x - z].listSpriteCloudBunch;
        for (auto* part : cloud.GetAllBelow<SpriteRenderer>()) bunch.push_back(part);
    }
    auto* parting = object.Get<CloudAnimation>();
    for (auto& [diagonal, bunch] : diagonals)
        if (parting) parting->listCloudConfig.push_back(std::move(bunch));
}

}  // namespace com::brenk::merge_game
