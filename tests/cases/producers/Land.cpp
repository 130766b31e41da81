#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/DataManager.h"
#include "game/producers/hints/HarvestView.h"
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

// What an item shows over the price of its harvest.
void ExpectGifts(const Json& things) {
    std::vector<Picture> wanted, shown;
    for (const Json& thing : things.AsList())
        wanted.push_back(ResourceManager::Instance->GetItemRender(ChainOf(thing[0]), thing[1].Int()));
    for (const HarvestView* question : Scenes::All<HarvestView>())
        for (const Image* picture : question->object.GetAllActiveBelow<Image>())
            if (question->IsActive() && picture->object.Parent()->name == "gifts") shown.push_back(picture->picture);
    if (!std::ranges::is_permutation(wanted, shown)) Differs("the harvest", things, Text(shown.size(), " others"));
}

const AddWords kLand({.expectations = {{"notes for each draw", ExpectNotes}, {"harvest", ExpectGifts}}});

}  // namespace
