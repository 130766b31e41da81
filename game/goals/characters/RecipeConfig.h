#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// A dish that a hero may wish for.
struct RecipeConfig {
    int id = 0;                        // also the level of the dish among the items
    std::string recipeName;            // the words of the wish; a term
    int unlockLevel = 0;               // the player's, from which on it is known
    int timeInSeconds = 0;             // to cook it
    RewardConfig reward;               // how the hero says thank you
    OrderedMap<int, int> ingredients;  // item id → how many it takes

    bool IsIngredientSufficient() const;  // whether the player's store has them all
    bool TakeIngredients() const;         // uses them up, all or none
    Picture Render() const;
    std::string DishName() const;

    FIELDS(id, recipeName, unlockLevel, timeInSeconds, reward, ingredients)
};

using Recipe = std::shared_ptr<RecipeConfig>;
Recipe FindRecipe(const std::vector<Recipe>& recipes, int id);  // may be none

// All dishes, and which of them heroes wish for.
struct RecipeBook {
    std::vector<Recipe> allRecipeConfigs;
    OrderedMap<int, std::vector<int>> levelRecipeConfigs;  // the player's level → dishes, in turn; else the last line

    Recipe Find(int id) const { return FindRecipe(allRecipeConfigs, id); }

    FIELDS(allRecipeConfigs, levelRecipeConfigs)
};

}  // namespace com::brenk::merge_game
