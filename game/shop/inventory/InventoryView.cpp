/*
 * Counts one piece of news while a dragon waits to be claimed, else none.
 */
#include "game/shop/inventory/InventoryView.h"

#include "game/shop/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

REGISTER(InventoryView)

int InventoryView::NewsCount() const { return Ask(&InventoryManager::IsAnyDragonRemainClaim); }

}  // namespace com::brenk::merge_game
