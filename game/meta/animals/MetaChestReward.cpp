#include <numeric>

#include "game/board/rewards/generators/BaseItemReward.h"
#include "game/meta/animals/AnimalCategoryHelper.h"

// Who sleeps under a blanket: so many of each family, of kinds that the player has met.
namespace com::brenk::merge_game {

namespace {

// A family of whom the player hasn't met anybody sends nobody. The first one that he knows comes in its place.
AnimalCategory WhoComes(AnimalCategory family) {
    for (AnimalCategory each : {family, AnimalCategory::Botany, AnimalCategory::Bird, AnimalCategory::Beast})
        if (!Ask(&AnimalCategoryHelper::GetMetByCategory, each).empty()) return each;
    return family;
}

class MetaChestReward : public BaseItemReward {
public:
    Rewards GetReward() const override {
        Rewards sleepers;
        OrderedMap<AnimalCategory, std::vector<int>> taken;
        for (const auto& [family, parts] : Draw()) {
            const AnimalCategory who = WhoComes(family);
            for (const int count : parts) {
                auto& kinds = taken[who];
                kinds.push_back(Ask(&AnimalCategoryHelper::GetUniqueItemByCategory, who, kinds));
                sleepers.insert(sleepers.end(), size_t(count), {kinds.back(), 0});
            }
        }
        return sleepers;
    }

    std::vector<Picture> GetRewardRender() const override { return {}; }
    RewardProbabilityConfig GetRewardProbabilityConfig() const override { return {}; }

    std::vector<AnimalProbabilityConfig> GetAnimalProbabilityConfig() const override {
        OrderedMap<AnimalCategory, AnimalProbabilityConfig> told;
        for (const auto& [family, count] : Counts()) {
            const AnimalCategory who = WhoComes(family);
            auto& all = told[who];
            all = {who, all.minCount + count.minRewardCount, all.maxCount + count.maxRewardCount};
        }
        std::vector<AnimalProbabilityConfig> families;
        for (const auto& [family, config] : told) families.push_back(config);
        return families;
    }

    FIELDS_OF(BaseItemReward)

protected:
    virtual OrderedMap<AnimalCategory, std::vector<int>> Draw() const = 0;  // how many of each kind
    // The upper bound is 0 where the number is fixed.
    virtual OrderedMap<AnimalCategory, MinMaxRewardCountConfig> Counts() const = 0;
};

// Always the same number of sleepers.
class MetaChestFixItemReward : public MetaChestReward {
public:
    FIELDS_OF(MetaChestReward, rewards)

private:
    OrderedMap<AnimalCategory, std::vector<int>> Draw() const override { return rewards; }
    OrderedMap<AnimalCategory, MinMaxRewardCountConfig> Counts() const override {
        OrderedMap<AnimalCategory, MinMaxRewardCountConfig> counts;
        for (const auto& [family, parts] : rewards)
            counts[family].minRewardCount = std::accumulate(parts.begin(), parts.end(), 0);
        return counts;
    }

    OrderedMap<AnimalCategory, std::vector<int>> rewards;
};

// A number of sleepers between two bounds. The upper one itself is never drawn.
class MetaChestItemRandomReward : public MetaChestReward {
public:
    FIELDS_OF(MetaChestReward, rewards, rewardCountMapping)

private:
    OrderedMap<AnimalCategory, std::vector<int>> Draw() const override {
        OrderedMap<AnimalCategory, std::vector<int>> drawn;
        for (const auto& [family, count] : rewards) {
            const int total = Random::Range(count.minRewardCount, count.maxRewardCount);
            drawn[family] = rewardCountMapping.Get(total, {total});
        }
        return drawn;
    }
    OrderedMap<AnimalCategory, MinMaxRewardCountConfig> Counts() const override { return rewards; }

    OrderedMap<AnimalCategory, MinMaxRewardCountConfig> rewards;
    // How many of each kind there are for so many in all; any other number is all of one kind.
    OrderedMap<int, std::vector<int>> rewardCountMapping{{5, {2, 3}},    {6, {3, 3}},    {7, {3, 4}},
                                                         {8, {2, 3, 3}}, {9, {3, 3, 3}}, {10, {3, 3, 4}}};
};

}  // namespace

REGISTER_KIND(MetaChestFixItemReward, BaseItemReward)
REGISTER_KIND(MetaChestItemRandomReward, BaseItemReward)

}  // namespace com::brenk::merge_game
