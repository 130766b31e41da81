/*
 * Gives items by count instead of by weight. One kind repeats its entries as often as they say;
 * the other gives the minimums first, then fills up to its total from a shuffled pool.
 */
#include "game/board/rewards/generators/FixItemReward.h"

namespace com::brenk::merge_game {

REGISTER_KIND(FixItemReward, BaseItemReward)
REGISTER_KIND(FixCountItemReward, BaseItemReward)
REGISTER_KIND(FixedDropRandomRewardForSources, BaseItemReward)

namespace {

constexpr int kCertain = 100;

void Add(Rewards& to, const RewardConfig& reward, int count) {
    // A count of zero or less adds nothing.
    for (int i = 0; i < count; ++i) to.push_back(reward);
}

}  // namespace

Rewards FixCountItemReward::GetReward() const {
    Rewards given;
    for (auto& entry : reward) Add(given, {entry.itemID, entry.level, kCertain}, entry.itemCount);
    return given;
}

RewardProbabilityConfig FixCountItemReward::GetRewardProbabilityConfig() const {
    Rewards lines;
    for (auto& entry : reward) lines.push_back({entry.itemID, entry.level});
    // Entries with counts of 3 and 2 make two lines but a count of 5.
    return Certain(lines, int(GetReward().size()));
}

// --- Sources ---

Rewards FixedDropRandomRewardForSources::GetReward() const {
    Rewards given, pool;
    for (auto& entry : fixedDropRandomRewardConfigs) {
        Add(given, {entry.itemID, entry.level}, entry.minRewardCount);
        // With a total of 5, A from 1 to 3 and B from 2 to 4: A, B, B are given, the pool is A, A,
        // B, B, and two of these follow.
        Add(pool, {entry.itemID, entry.level}, entry.maxRewardCount - entry.minRewardCount);
    }
    Random::Shuffle(pool);
    // Minimums above the total are still given in full, and a small pool can leave fewer than the
    // total.
    for (size_t i = 0; i < pool.size() && int(given.size()) < totalRewardCount; ++i) given.push_back(pool[i]);
    return given;
}

RewardProbabilityConfig FixedDropRandomRewardForSources::GetRewardProbabilityConfig() const {
    const Rewards drawn = GetReward();
    return Certain(drawn, int(drawn.size()));
}

}  // namespace com::brenk::merge_game
