#include "game/shop/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

std::vector<int> InventoryManager::GetUnlockCrops() const {
    return NotBuiltYet("InventoryManager::GetUnlockCrops"), std::vector<int>();
}

std::vector<int> InventoryManager::GetUnlockIngredient() const {
    return NotBuiltYet("InventoryManager::GetUnlockIngredient"), std::vector<int>();
}

}  // namespace com::brenk::merge_game
