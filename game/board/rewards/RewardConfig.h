#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// One item given as a reward. The weight says how likely it is drawn.
struct RewardConfig {
    int itemID = 0;
    int level = 0;
    int weight = 0;

    Picture GetRewardSprite() const;

    FIELDS(itemID, level)
    NOT_SAVED(weight)
};

}  // namespace com::brenk::merge_game
