/*
 * Two rewards whose contents follow what the player has unlocked in the inventory. The crop reward
 * is configured with levels and probabilities only, and the crop itself is picked at random when
 * an entry is given. The ingredient reward builds its entries from the unlocked list on each call.
 * Both ask InventoryManager anew each time, so a level gained in between counts at once.
 */
#include "game/board/rewards/generators/BaseItemReward.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/goals/inventory/InventoryManager.h"

namespace com::brenk::merge_game {
namespace {

// Crops that the player can grow by now.
class CropDropItemReward : public PickedReward {
public:
    std::vector<DynamicItemRewardConfig> rewards;

    std::vector<Picture> GetRewardRender() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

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

Rewards CropDropItemReward::Entries() const {
    // The entries carry None as their item, since Given puts in the crop. With no crop unlocked
    // there are no entries, which keeps Given from picking out of an empty list.
    return Ask(&InventoryManager::GetUnlockCrops).empty() ? Rewards() : OfChain(ItemIDConstant::None, rewards);
}

RewardConfig CropDropItemReward::Given(RewardConfig entry) const {
    const auto crops = Ask(&InventoryManager::GetUnlockCrops);
    // Only the item id is replaced; level and probability stay those of the drawn entry.
    return {Random::Pick(crops), entry.level, entry.probability};
}

std::vector<Picture> CropDropItemReward::GetRewardRender() const {
    const auto crops = Ask(&InventoryManager::GetUnlockCrops);
    // The crop for the pictures is picked afresh on each call, so it need not be the one that is
    // given later.
    return crops.empty() ? std::vector<Picture>() : PicturesOf(OfChain(Random::Pick(crops), rewards));
}

RewardProbabilityConfig CropDropItemReward::GetRewardProbabilityConfig() const {
    Rewards possible;
    // The odds list the configured rewards once for each unlocked crop, as any of these crops may
    // be picked.
    for (const int crop : Ask(&InventoryManager::GetUnlockCrops)) Append(possible, OfChain(crop, rewards));
    return LinesOf(possible);
}

Rewards IngredientDropItemReward::Entries() const {
    Rewards entries;
    // Equal weights of 100 give every unlocked ingredient the same chance, at level 0.
    for (int ingredient : Ask(&InventoryManager::GetUnlockIngredient)) entries.push_back({ingredient, 0, 100});
    return entries;
}

RewardProbabilityConfig IngredientDropItemReward::GetRewardProbabilityConfig() const {
    RewardProbabilityConfig config = LinesOf({});
    const Rewards entries = Entries();
    // This is a whole-number division: four ingredients show 25 each, three show 33. Without
    // entries the loop body never runs, so nothing is divided by zero.
    for (const RewardConfig& entry : entries) config.AddReward({entry, float(100 / int(entries.size()))});
    return config;
}

REGISTER_KIND(CropDropItemReward, BaseItemReward)
REGISTER_KIND(IngredientDropItemReward, BaseItemReward)

}  // namespace
}  // namespace com::brenk::merge_game
