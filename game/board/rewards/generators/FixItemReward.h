#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"

// The generators whose rewards are certain.
namespace com::brenk::merge_game {

// Always the same.
class FixItemReward : public BaseItemReward {
public:
    Rewards reward;

    Rewards GetReward() const override { return reward; }
    std::vector<Picture> GetRewardRender() const override { return PicturesOf(reward); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return Certain(reward, int(reward.size())); }

    FIELDS_OF(BaseItemReward, reward)
};

// Always the same items, so many of each.
class FixCountItemReward : public BaseItemReward {
public:
    std::vector<FixCountItemRewardConfig> reward;

    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override { return PicturesOf(GetReward()); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(BaseItemReward, reward)
};

// For sources: each item as often as it must, and then by chance, none more often than it may, until there are enough.
class FixedDropRandomRewardForSources : public BaseItemReward {
public:
    std::vector<FixedDropRandomRewardConfig> fixedDropRandomRewardConfigs;
    int totalRewardCount = 0;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::FIXDROPRANDOMREWARDFORSOURCES; }
    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override { return PicturesOf(GetReward()); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(BaseItemReward, fixedDropRandomRewardConfigs, totalRewardCount)
};

}  // namespace com::brenk::merge_game
