/*
 * Joins what the generators of a table give into one draw and then repairs the items, while the
 * other methods gather pictures and probabilities for display. Drawing and telling are separate
 * paths, so what is told does not settle what a later draw gives. A null generator is skipped on
 * both.
 */
#include "game/board/rewards/RewardData.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

namespace {

// Some generators give only while their booster runs.
bool IsDrawn(const BaseItemReward& generator) {
    // Other kinds pass without the booster manager being asked.
    return generator.RewardType() != RewardType::HARVESTBOOST ||
           Ask(&BoosterEventManager::IsBoosterEventEnable, BoosterEventID::HarvestBoost);
}

}  // namespace

Rewards RewardData::GetRewards() const {
    Rewards drawn;
    for (auto& generator : rewards)
        if (generator && IsDrawn(*generator)) Append(drawn, generator->GetReward());
    // This comes after the generators, so they may hand over a missing item or too high a level.
    for (RewardConfig& reward : drawn) reward = ValidateItem(reward);
    return drawn;
}

// Where no item is named, a coin is given; a level beyond the last of its chain becomes the first.
RewardConfig RewardData::ValidateItem(RewardConfig reward) {
    // With a last level of 5, level 5 stays and 6 becomes 0.
    if (reward.itemID == ItemIDConstant::None)
        reward.itemID = ItemIDConstant::Coin, reward.level = 0;
    else if (reward.level > ResourceManager::Instance->GetItemMaxLevel(reward.itemID))
        reward.level = 0;
    return reward;
}

std::vector<Picture> RewardData::GetAllRewardSprites() const {
    std::vector<Picture> all;
    for (auto& generator : rewards)
        if (generator) Append(all, generator->GetRewardRender());
    return all;
}

std::vector<Picture> RewardData::GetRewardsSprites() const {
    std::vector<Picture> each;
    for (const Picture& picture : GetAllRewardSprites()) AddOnce(each, picture);
    return each;
}

std::vector<std::pair<RewardType, RewardProbabilityConfig>> RewardData::GetRewardProbability() const {
    std::vector<std::pair<RewardType, RewardProbabilityConfig>> all;
    // The booster is not asked here, so its generator is told of even while it gives nothing.
    for (auto& generator : rewards)
        if (generator) all.emplace_back(generator->RewardType(), generator->GetRewardProbabilityConfig());
    return all;
}

std::vector<AnimalProbabilityConfig> RewardData::GetanimalProbabilityConfig() const {
    std::vector<AnimalProbabilityConfig> all;
    for (auto& generator : rewards)
        if (generator) Append(all, generator->GetAnimalProbabilityConfig());
    return all;
}

}  // namespace com::brenk::merge_game
