#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"

// The generators that pick from a list of items.
namespace com::brenk::merge_game {

// Some items of its list.
class RandomItemReward : public PickedReward {
public:
    Rewards reward;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::RANDOM; }

    FIELDS_OF(PickedReward, reward)

protected:
    Rewards Entries() const override { return reward; }
};

// Pieces of draconite, until it is whole.
class DraconitePieceReward : public RandomItemReward {
public:
    Rewards GetReward() const override;
    FIELDS_OF(RandomItemReward)
};

// Some of those items that the player has made already.
class UnlockRandomReward : public RandomItemReward {
public:
    merge_game::RewardType RewardType() const override { return merge_game::RewardType::UNLOCKITEM; }
    FIELDS_OF(RandomItemReward)

protected:
    Rewards Entries() const override;
};

// With luck, some items more.
class ExtraReward : public PickedReward {
public:
    int itemProbablity = 0;
    Rewards rewards;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::EXTRAITEM; }
    std::vector<Picture> GetRewardRender() const override { return {}; }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return LinesOf(rewards); }

    FIELDS_OF(PickedReward, itemProbablity, rewards)

protected:
    Rewards Entries() const override { return rewards; }
    int Chance() const override { return itemProbablity; }
};

}  // namespace com::brenk::merge_game
