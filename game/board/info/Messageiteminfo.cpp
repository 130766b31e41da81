/*
 * Fills one level of the strip from its config, asking DiscoveryManager whether that item and
 * level are known.
 */
#include "game/board/info/Messageiteminfo.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

REGISTER(Messageiteminfo)

namespace {

bool IsNamedInStrip(int itemId) {
    return itemId == ItemIDConstant::Coin || itemId == ItemIDConstant::Gems || itemId == ItemIDConstant::Key;
}

}  // namespace

void Messageiteminfo::SetItemInfoUI(const DiscoveryUiItemConfig& item, bool hasSameItem) {
    // An unknown level is drawn as such by ShowItem and gets the question mark. The name depends
    // on the item alone: coins, gems and keys show it even when unknown, and others hide it even
    // when known.
    const bool isKnown = Ask(&DiscoveryManager::IsItemDiscovered, item.itemId, item.itemLevel);
    ShowItem(item, isKnown);
    questionMark->SetActive(!isKnown);
    itemName->object.SetActive(IsNamedInStrip(item.itemId));
    if (greenOutLine) greenOutLine->SetActive(hasSameItem);
}

}  // namespace com::brenk::merge_game
