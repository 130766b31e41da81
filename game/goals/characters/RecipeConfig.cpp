/*
 * Checks and uses up what a dish needs, and finds pictures, names and dishes by id.
 */
#include "game/goals/characters/RecipeConfig.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/goals/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

bool RecipeConfig::IsIngredientSufficient() const {
    // A dish without ingredients passes, as all_of holds for an empty list.
    return std::ranges::all_of(ingredients, [](auto& needed) {
        return Ask(&InventoryManager::GetIngredientSize, needed.first) >= needed.second;
    });
}

bool RecipeConfig::TakeIngredients() const {
    // Tested before anything is taken: with 2 in store where 3 are needed, the other ingredients
    // stay untouched too.
    if (!IsIngredientSufficient()) return false;
    for (auto& [id, count] : ingredients) Tell(&InventoryManager::AddIngrediant, id, -count);
    return true;
}

Picture RecipeConfig::Render() const { return ResourceManager::Instance->GetItemRender(ItemIDConstant::Recipe, id); }

std::string RecipeConfig::DishName() const {
    return ResourceManager::Instance->TranslatedName(ItemIDConstant::Recipe, id);
}

Recipe FindRecipe(const std::vector<Recipe>& recipes, int id) {
    // The entries must not be null, since the id is read through each pointer.
    const auto found = std::ranges::find(recipes, id, &RecipeConfig::id);
    return found == recipes.end() ? nullptr : *found;
}

}  // namespace com::brenk::merge_game
