#pragma once

#include "game/board/rewards/generators/BaseItemReward.h"

// The generators whose chain is chosen at the draw, by how far the player has come.
namespace com::brenk::merge_game {

// Pieces of the hero who comes next; coins when all are there.
class CharacterReward : public PickedReward {
public:
    int itemProbablity = 0;
    std::vector<DynamicItemRewardConfig> rewards;

    merge_game::RewardType RewardType() const override { return merge_game::RewardType::CHARACTERITEM; }

    FIELDS_OF(PickedReward, itemProbablity, rewards)

protected:
    Rewards Entries() const override;
    int Chance() const override { return itemProbablity; }
    RewardConfig Given(RewardConfig entry) const override;
};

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

// Crops that the player can grow by now.
class CropDropItemReward : public PickedReward {
public:
    std::vector<DynamicItemRewardConfig> rewards;

    std::vector<Picture> GetRewardRender() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return {}; }

    FIELDS_OF(PickedReward, rewards)

protected:
    Rewards Entries() const override;
    RewardConfig Given(RewardConfig entry) const override;
};

// Ingredients that the player can harvest by now.
class IngredientDropItemReward : public PickedReward {
public:
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(PickedReward)

protected:
    Rewards Entries() const override;
};

}  // namespace com::brenk::merge_game
