#pragma once

#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// How much of each of these a reward gives.
struct UnlockRewardsConfig {
    int coins = 0;
    int xp = 0;
    int gems = 0;
    int energy = 0;

    std::string GetRewardString() const;  // as a line of icons and numbers
    void GiveReward() const;
    OrderedMap<Counted, int> Amounts() const;  // those that there are

    FIELDS(coins, xp, gems, energy)
};

// What the player gets for each level.
struct UnlockRewards {
    OrderedMap<int, UnlockRewardsConfig> unlockRewards;

    const UnlockRewardsConfig* GetUnlockReward(int level) const;  // beyond the table: its last one, if there is any
    void AddUnlockReward() { unlockRewards[int(unlockRewards.size())] = {}; }

    FIELDS(unlockRewards)
};

}  // namespace com::brenk::merge_game
