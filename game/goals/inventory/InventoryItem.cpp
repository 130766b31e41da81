/*
 * Fills the rows of the inventory window: a plain item with picture, name and count, or a dragon
 * with its title and story. The dragon row also listens to DiscoveryManager for changes in
 * unclaimed items, so its texts change while the row is on display.
 */
#include "game/goals/inventory/InventoryItem.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/PopupTexts.h"

namespace com::brenk::merge_game {

REGISTER(InventoryItem)
REGISTER(InventoryDragonItem)

void InventoryItem::Show(int itemId, int level, int count) {
    image->picture = ResourceManager::Instance->GetItemRender(itemId, level);
    nameText->SetTerm(ResourceManager::Instance->GetItemName(itemId, level));
    countText->text = Text("x", count);
}

void InventoryDragonItem::Show(const CharacterDiscoveryConfig& which) {
    dragon = which;
    DiscoveryUiItemConfig look;
    look.itemId = dragon.unlockItemId;
    look.itemLevel = dragon.level;
    look.ImageSize = vec2(130);
    // The item view must know its dragon before SetText asks it whether a present waits.
    thing->SetItemInfoUI(look);
    DiscoveryManager::Instance->RegisterOnUnClaimedItemValueChange({this, &InventoryDragonItem::SetText});
    SetText();
}

// The name of a dragon stays a secret until its present is open.
void InventoryDragonItem::SetText(int, int) {
    // Discovery alone is not enough: a discovered dragon whose present is still closed keeps the
    // unknown title and the hint to play on.
    const bool isKnown = dragon.IsCharacterDiscovered() && !thing->DoesPresentWait();
    titleText->SetTerm(isKnown ? dragon.name : LocalizationKeyConstant::UNKNOWN);
    discriptionText->SetTerm(isKnown ? dragon.story : "Continue Playing");
}

}  // namespace com::brenk::merge_game
