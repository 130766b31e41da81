#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"

namespace com::brenk::merge_game {

// A table of rewards: what a chest, a harvest or a quest gives. Each of its generators adds its share.
struct RewardData {
    std::vector<std::shared_ptr<BaseItemReward>> rewards;

    Rewards GetRewards() const;  // a new draw
    static RewardConfig ValidateItem(RewardConfig reward);

    std::vector<Picture> GetAllRewardSprites() const;
    std::vector<Picture> GetRewardsSprites() const;  // each only once
    // What each generator can give.
    std::vector<std::pair<RewardType, RewardProbabilityConfig>> GetRewardProbability() const;
    std::vector<AnimalProbabilityConfig> GetanimalProbabilityConfig() const;

    FIELDS(rewards)
};

}  // namespace com::brenk::merge_game
