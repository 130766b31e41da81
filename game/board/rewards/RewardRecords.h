#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// --- What a window tells of a table ---

// An item and how likely it comes, in percent.
struct RewardWithProbability {
    RewardConfig rewardConfig;
    float probablityInPercentage = 0;
};

// All that one generator can give, and how many of it at once.
class RewardProbabilityConfig {
public:
    const std::vector<RewardWithProbability>& RewardWithProbabilities() const { return rewardWithProbabilities; }
    void AddReward(RewardWithProbability reward) { rewardWithProbabilities.push_back(std::move(reward)); }
    void SetMinAndMaxRange(int max, int min) { maxRange = max, minRange = min; }
    int GetMinRange() const { return minRange; }
    int GetMaxRange() const { return maxRange; }

private:
    std::vector<RewardWithProbability> rewardWithProbabilities;
    int maxRange = 0;
    int minRange = 0;
};

// --- Entries of generators ---

// A level of a chain that is chosen when the table is drawn.
struct DynamicItemRewardConfig {
    int level = 0;
    int probability = 0;
    FIELDS(level, probability)
};

// So many of a level of a chain that is chosen when the table is drawn.
struct DynamicItemRewardConfigWithLevelCount {
    int level = 0;
    int itemCount = 0;
    FIELDS(level, itemCount)
};

// So many of an item.
struct FixCountItemRewardConfig {
    int itemID = 0;
    int level = 0;
    int itemCount = 0;
    Picture GetRewardSprite() const { return RewardConfig{itemID, level}.GetRewardSprite(); }
    FIELDS(itemID, level, itemCount)
};

// So many pieces of the hero who comes next.
struct FixCharacterCountItemRewardConfig {
    int level = 0;
    int itemCount = 0;
    FIELDS(level, itemCount)
};

// An item that comes at least, and at most, so many times.
struct FixedDropRandomRewardConfig {
    int itemID = 0;
    int level = 0;
    int minRewardCount = 0;
    int maxRewardCount = 0;
    FIELDS(itemID, level, minRewardCount, maxRewardCount)
};

struct MinMaxRewardCountConfig {
    int minRewardCount = 0;
    int maxRewardCount = 0;
    FIELDS(minRewardCount, maxRewardCount)
};

// A kind of item.
struct ItemIdAndLevelConfig {
    int itemId = 0;
    int level = 0;
    FIELDS(itemId, level)
};

}  // namespace com::brenk::merge_game
