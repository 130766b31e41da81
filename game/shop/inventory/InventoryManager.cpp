/*
 * Tells others whether a dragon still waits to be claimed, which it reads from the unclaimed items
 * of DiscoveryManager and does not store itself.
 */
#include "game/shop/inventory/InventoryManager.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/goals/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

REGISTER(InventoryManager)

std::vector<int> InventoryManager::GetUnlockCrops() const {
    return NotBuiltYet("InventoryManager::GetUnlockCrops"), std::vector<int>();
}

std::vector<int> InventoryManager::GetUnlockIngredient() const {
    return NotBuiltYet("InventoryManager::GetUnlockIngredient"), std::vector<int>();
}

int InventoryManager::GetIngredientSize(int) const { return NotBuiltYet("InventoryManager::GetIngredientSize"), 0; }

bool InventoryManager::IsAnyDragonRemainClaim() const {
    const auto* book = DiscoveryManager::Instance.Get();
    // Without a DiscoveryManager the answer is false, so that callers need no check of their own.
    return book && book->unClaimedItem.Has(ItemIDConstant::DragonItem);
}

}  // namespace com::brenk::merge_game
