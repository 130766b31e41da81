#pragma once

#include "game/board/items/BaseItem.h"
#include "game/board/rewards/RewardConfig.h"
#include "game/goals/characters/RecipeConfig.h"

namespace com::brenk::merge_game {

// A hero on the board, who cooks what the player orders.
class Character : public BaseItem {
public:
    std::shared_ptr<RecipeConfig> currentRecipes;  // none: nothing is ordered
    std::optional<DateTime> recipeEndTime;         // while it cooks
    std::vector<RewardConfig> pendingReward;       // cooked, and not on the board yet

    bool HasPendingReward() const { return !pendingReward.empty(); }
    bool IsItemInProgress() const { return recipeEndTime.has_value(); }

    FIELDS_OF(BaseItem)
};

}  // namespace com::brenk::merge_game
