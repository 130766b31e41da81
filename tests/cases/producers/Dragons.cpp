#include "game/board/cells/AreaManager.h"
#include "game/board/timers/ItemTicker.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/presentation/flights/MoveWithCurve.h"
#include "game/producers/dragons/DragonItem.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

int Water() { return InventoryManager::Instance->GetDropletSize(ItemIDConstant::Droplet); }

void ExpectWater(const Json& amount) { Expect("water", amount, Water()); }

// The little dragon gives one thing for each drop: wherever it is by now, none is lost or doubled.
void ExpectDrops(const Json& count) {
    int drops = Water();
    for (const auto& [chain, level] : {std::pair(12, 0), std::pair(120, 0)})
        drops += int(AreaManager::Instance->FindItemCell(chain, level).size());
    for (const auto& dragon : Scenes::All<DragonItem>())
        if (dragon->Level() == 0) drops += int(dragon->GetData().Get("PendingReward").AsList().size());
    Expect("drops, and what came of them", count, drops);
}

// Other settings than the content's for the little dragon, for as long as this game runs.
void ChangeDragon(const Json& fields) {
    for (const auto& dragon : Scenes::All<DragonItem>())
        if (dragon->Level() == 0) FromJson(fields, *dragon);
}

const AddWords kDragons({.steps = {{"change dragon", ChangeDragon}},
                         .expectations = {{"water", ExpectWater}, {"drops", ExpectDrops}}});

}  // namespace
