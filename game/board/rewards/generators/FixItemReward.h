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

// Always the same, so many of each.
class FixCountItemReward : public BaseItemReward {
public:
    std::vector<FixCountItemRewardConfig> reward;

    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override { return PicturesOf(GetReward()); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(BaseItemReward, reward)
};

// So many chests of the season that runs; nothing between two seasons.
class SeaonalChestItemReward : public BaseItemReward {
public:
    std::vector<DynamicItemRewardConfigWithLevelCount> reward;

    Rewards GetReward() const override { return Now().GetReward(); }
    std::vector<Picture> GetRewardRender() const override { return Now().GetRewardRender(); }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return Now().GetRewardProbabilityConfig(); }

    FIELDS_OF(BaseItemReward, reward)

private:
    FixCountItemReward Now() const;
};

// Things of the second island, for who is well enough known there.
class MetaItemReward : public FixCountItemReward {
public:
    merge_game::RewardType RewardType() const override { return merge_game::RewardType::EXTRAITEM; }
    Rewards GetReward() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(FixCountItemReward)
};

// So many pieces of the hero who comes next.
class FixCharacterCountItemReward : public BaseItemReward {
public:
    std::vector<FixCharacterCountItemRewardConfig> rewards;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::CHARACTERITEM; }
    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(BaseItemReward, rewards)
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

// What grows the pieces of the castle that is built next.
class OngoingCastlePlanterReward : public BaseItemReward {
public:
    std::vector<DynamicItemRewardConfig> rewards;

    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return {}; }

    FIELDS_OF(BaseItemReward, rewards)
};

}  // namespace com::brenk::merge_game
