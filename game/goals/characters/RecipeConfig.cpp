#include "game/goals/characters/RecipeConfig.h"

#include "game/shop/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

bool RecipeConfig::IsIngredientSufficient() const {
    return std::all_of(ingredients.begin(), ingredients.end(), [](auto& needed) {
        return Ask(&InventoryManager::GetIngredientSize, needed.first) >= needed.second;
    });
}

}  // namespace com::brenk::merge_game
