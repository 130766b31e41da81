/*
 * Holds the draw that the picking generators share, and helpers that turn entries into pictures
 * and probability lines. A draw rolls whether anything comes, then how many, then picks from Bag
 * and passes each pick through Given. Pictures and probabilities start from Entries instead, so
 * what only the bag holds is not told. Subclasses steer this by overriding these methods and
 * Chance.
 */
#include "game/board/rewards/generators/BaseItemReward.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

float BaseItemReward::GetTotalOfProbbality(const Rewards& rewards) {
    int total = 0;
    for (const RewardConfig& reward : rewards) total += reward.probability;
    return float(total);
}

float BaseItemReward::Calculate(float total, int probability, int itemProbability) {
    // Weight 30 of a total of 40, at a chance of 50, gives 30 * 50 / 40 = 37.5 percent. The check
    // avoids a division by zero.
    return total > 0 ? float(probability * itemProbability) / total : 0;
}

bool BaseItemReward::IsItemDiscovered(int itemID, int level) {
    return Ask(&DiscoveryManager::IsItemDiscovered, itemID, level);
}

std::vector<Picture> BaseItemReward::PicturesOf(const Rewards& rewards) {
    std::vector<Picture> pictures;
    for (const RewardConfig& reward : rewards) pictures.push_back(reward.GetRewardSprite());
    return pictures;
}

RewardProbabilityConfig BaseItemReward::Certain(const Rewards& lines, int count) {
    RewardProbabilityConfig config;
    for (const RewardConfig& line : lines) config.AddReward({line, 100});
    config.SetMinAndMaxRange(count, count);
    return config;
}

Rewards BaseItemReward::OfChain(int itemID, const std::vector<DynamicItemRewardConfig>& levels) {
    Rewards rewards;
    for (auto& entry : levels)
        rewards.push_back(
            {itemID == ItemIDConstant::None ? ItemIDConstant::Coin : itemID, entry.level, entry.probability});
    return rewards;
}

// --- Picks ---

Rewards PickedReward::GetReward() const {
    // The roll runs from 0 to 99, so a chance of 0 gives nothing and 100 lets the draw go on.
    if (Random::Range(0, 100) >= Chance()) return {};
    const Rewards bag = Bag();
    std::vector<int> weights;
    for (const RewardConfig& entry : bag) weights.push_back(entry.probability);

    Rewards picked;
    for (int left = Random::Range(minRewardCount, maxRewardCount); left > 0; --left) {
        const int index = Random::Weighted(weights);
        // A negative index means that nothing could be picked, and the weights do not change
        // between tries.
        if (index < 0) break;
        picked.push_back(Given(bag[size_t(index)]));
    }
    return picked;
}

std::vector<Picture> PickedReward::GetRewardRender() const {
    Rewards given;
    for (const RewardConfig& entry : Entries()) given.push_back(Given(entry));
    return PicturesOf(given);
}

RewardProbabilityConfig PickedReward::GetRewardProbabilityConfig() const {
    Rewards possible = Entries();
    std::erase_if(possible, [](auto& entry) { return entry.probability <= 0; });
    return LinesOf(possible);
}

RewardProbabilityConfig PickedReward::LinesOf(const Rewards& entries) const {
    RewardProbabilityConfig config;
    const float total = GetTotalOfProbbality(entries);
    // In the draw a chance outside 0 to 100 acts like the nearer end, so it is told that way.
    const int chance = std::clamp(Chance(), 0, 100);
    for (const RewardConfig& entry : entries) config.AddReward({entry, Calculate(total, entry.probability, chance)});
    // Matches the draw, which stays below the upper count: 1 and 4 are told as 1 to 3, while 2 and
    // 2 stay 2.
    config.SetMinAndMaxRange(std::max(minRewardCount, maxRewardCount - 1), minRewardCount);
    return config;
}

Rewards PickedReward::WithExtra(Rewards entries, const Rewards& extra) {
    if (!entries.empty()) Append(entries, extra);
    return entries;
}

}  // namespace com::brenk::merge_game
