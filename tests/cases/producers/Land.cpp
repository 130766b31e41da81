#include "game/board/cells/AreaManager.h"
#include "game/core/save/DataManager.h"
#include "game/producers/items/GivingItem.h"
#include "tests/runner/Words.h"

using namespace com::brenk::merge_game;

namespace {

// Each 5 of energy bring three notes out of the well: wherever these are by now, none is lost or doubled.
void ExpectNotes(const Json& perDraw) {
    constexpr int kNote = 20, kEnergy = 100, kPrice = 5;
    int notes = int(AreaManager::Instance->FindItemCell(kNote, 0).size());
    for (const auto& giving : Scenes::All<GivingItem>()) {
        const FieldMap saved = giving->GetSaveData();
        if (const Json* waiting = saved.Find("PendingReward")) notes += int(waiting->AsList().size());
    }
    Expect("notes", perDraw.Int() * (kEnergy - DataManager::Energy().Value()) / kPrice, notes);
}

const AddWords kLand({.expectations = {{"notes for each draw", ExpectNotes}}});

}  // namespace
