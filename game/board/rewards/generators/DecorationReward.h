#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"

// The generators whose chain is chosen at the draw, by how far the player has come.
namespace com::brenk::merge_game {

// Pieces of the decoration that is made next; nothing when all are made.
class DecorationReward : public PickedReward {
public:
    int itemProbablity = 0;
    std::vector<DynamicItemRewardConfig> rewards;
    Rewards extraReward;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::DECORATIONITEM; }

    FIELDS_OF(PickedReward, itemProbablity, rewards, extraReward)

protected:
    Rewards Entries() const override;
    Rewards Bag() const override { return WithExtra(Entries(), extraReward); }
    int Chance() const override { return itemProbablity; }
    RewardConfig Given(RewardConfig entry) const override;
};

// Keys, and something more, while the booster for harvests runs.
class HarvestBoostReward : public PickedReward {
public:
    std::vector<DynamicItemRewardConfig> rewards;
    Rewards extraReward;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::HARVESTBOOST; }

    FIELDS_OF(PickedReward, rewards, extraReward)

protected:
    Rewards Entries() const override;
    Rewards Bag() const override { return WithExtra(Entries(), extraReward); }
    int Chance() const override;
    RewardConfig Given(RewardConfig entry) const override;
};

}  // namespace com::brenk::merge_game
