#include "game/board/cells/AreaManager.h"
#include "game/goals/inventory/InventoryManager.h"
#include "game/producers/juicer/JuiceBottleLockSlotUI.h"
#include "game/producers/juicer/JuiceBottleTimerSlotUI.h"
#include "game/producers/juicer/JuicerItem.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// In the window of a juicer: "juice 1" is the first one that can be made, "the press" is where it is swiped to.
std::optional<vec2> InJuicer(const Json& place) {
    if (place.Text() == "the press")
        for (const auto* press : Scenes::All<JuiceBottleTimerSlotUI>())
            if (press->IsActive()) return player::MiddleOf(press->object);
    for (const auto* juice : Scenes::All<JuiceBottleLockSlotUI>())
        if (juice->IsActive() && place.Text() == Text("juice ", juice->object.SiblingIndex() + 1))
            return player::MiddleOf(juice->object);
    return {};
}

// A glass of berry juice takes two berries and brings a note: wherever it is by now, none is lost or doubled.
void ExpectGlasses(const Json& count) {
    constexpr int kBerries = 73, kNote = 20;
    int glasses = InventoryManager::Instance->GetIngredientSize(kBerries) / 2 +
                  int(AreaManager::Instance->FindItemCell(kNote, 0).size());
    for (const auto& juicer : Scenes::All<JuicerItem>()) {
        const FieldMap saved = juicer->GetSaveData();
        glasses += int(saved.Find("QueueJuiceId")->AsList().size() + saved.Get("PendingReward").AsList().size());
    }
    Expect("glasses of berry juice", count, glasses);
}

const AddWords kJuicer({
    .expectations = {{"glasses", ExpectGlasses}},
    .places = {InJuicer},
});

}  // namespace
