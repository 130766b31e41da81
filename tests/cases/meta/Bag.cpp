/*
 * Writes sleepers into the saved player data, and later asks the running storage manager what it
 * holds, so a case checks what the game made of the save. Both ways take the same triples, whose
 * chains ChainOf turns into ids. The table at the end ties the functions to the words.
 */
#include "game/meta/save/MetaPlayerData.h"
#include "game/meta/storage/MetaStorageItemButtonSlot.h"
#include "game/meta/storage/MetaStorageManager.h"
#include "game/meta/storage/UIItemSpriteHandlerView.h"
#include "tests/runner/Words.h"

// Who sleeps in the Snoring Island's bag: [chain, level, how many].

using namespace com::brenk::merge_game;

namespace {

void PutInBag(const Json& sleepers) {
    MetaStorageDataConfig bag;
    // A chain and level named twice keeps the last number, not the sum: 2 and then 3 leave 3.
    for (const Json& one : sleepers.AsList()) bag.items[ChainOf(one[0])][one[1].Int()] = one[2].Int();
    // Starts from a fresh record, so this replaces whatever the setting held before.
    MetaPlayerData data;
    data.storageData = ToText(bag);
    Settings::SetText("MetaPlayerData", data.ToPieces());
}

void ExpectInBag(const Json& sleepers) {
    Json::List expected, found;
    for (const Json& one : sleepers.AsList()) expected.push_back(Json::List{ChainOf(one[0]), one[1], one[2]});
    // Sleepers are found in the manager's order, which the case must follow. Empty levels are
    // skipped, so an expected count of 0 never matches.
    for (auto& [id, levels] : MetaStorageManager::Instance->AllItems())
        for (auto& [level, count] : levels)
            if (count > 0) found.push_back(Json::List{id, level, count});
    if (Json(expected) != Json(found)) Differs("who sleeps in the bag", expected, found);
}

void ExpectPlacesInBag(const Json& places) {
    Expect("the places in the bag", places, MetaStorageManager::Instance->TotalSlotCount());
}

// "a sleeper" is the first one in the open bag.
std::optional<vec2> SleeperOnScreen(const Json& place) {
    if (place.Text() != "a sleeper") return {};
    for (const auto* slot : Scenes::All<MetaStorageItemButtonSlot>())
        if (slot->object.IsActiveInHierarchy()) return player::MiddleOf(slot->object);
    return {};
}

std::string SomebodyCarried() {
    const auto* inFront = Scenes::First<UIItemSpriteHandlerView>();
    const auto* picture = inFront ? inFront->object.GetBelow<Image>() : nullptr;
    // A missing view or picture counts as nobody carried.
    return picture && picture->object.IsActive() ? "somebody is still between the board and the bag; " : "";
}

const AddWords kBag({
    .before = {{"in the bag", PutInBag}},
    .expectations = {{"in the bag", ExpectInBag}, {"places in the bag", ExpectPlacesInBag}},
    .atRest = {SomebodyCarried},
    .places = {SleeperOnScreen},
});

}  // namespace
