#pragma once

#include "game/board/rewards/RewardConfig.h"

namespace com::brenk::merge_game {

// A dish that a character can be asked to cook.
struct RecipeConfig {
    int id = 0;
    int unlockLevel = 0;               // the player's, from which on it can be asked for
    OrderedMap<int, int> ingredients;  // item id → how many it takes

    bool IsIngredientSufficient() const;  // whether the player's store has them all

    FIELDS(id, unlockLevel, ingredients)
};

}  // namespace com::brenk::merge_game
