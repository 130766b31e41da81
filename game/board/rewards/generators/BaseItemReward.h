#pragma once

#include "game/board/rewards/AnimalCategory.h"
#include "game/board/rewards/RewardRecords.h"

namespace com::brenk::merge_game {

enum class RewardType {
    FIX,
    RANDOM,
    UNLOCKITEM,
    CHARACTERITEM,
    EXTRAITEM,
    DECORATIONITEM,
    HARVESTBOOST,
    FIXDROPRANDOMREWARDFORSOURCES
};

// A part of a reward table: decides at each draw what it gives, and tells beforehand what that can be.
class BaseItemReward {
public:
    virtual ~BaseItemReward() = default;

    virtual merge_game::RewardType RewardType() const { return merge_game::RewardType::FIX; }
    virtual Rewards GetReward() const = 0;
    virtual std::vector<Picture> GetRewardRender() const = 0;
    virtual RewardProbabilityConfig GetRewardProbabilityConfig() const = 0;
    virtual std::vector<AnimalProbabilityConfig> GetAnimalProbabilityConfig() const { return {}; }

    FIELDS()

protected:
    static float GetTotalOfProbbality(const Rewards& rewards);
    static float Calculate(float total, int probability, int itemProbability = 100);  // in percent
    static bool IsItemDiscovered(int itemID, int level);                              // here or in an active event

    static std::vector<Picture> PicturesOf(const Rewards& rewards);
    static RewardProbabilityConfig Certain(const Rewards& lines, int count);  // each comes, so many in all
    // An entry of each level for a chain that is only known now; no chain means coins.
    static Rewards OfChain(int itemID, const std::vector<DynamicItemRewardConfig>& levels);
};

// Picks some of its entries by chance, the heavier ones more often; each may come several times. `maxRewardCount`
// itself is never reached, unless both counts are the same.
class PickedReward : public BaseItemReward {
public:
    int minRewardCount = 0;
    int maxRewardCount = 0;

    Rewards GetReward() const override;
    std::vector<Picture> GetRewardRender() const override;
    RewardProbabilityConfig GetRewardProbabilityConfig() const override;

    FIELDS_OF(BaseItemReward, minRewardCount, maxRewardCount)

protected:
    virtual Rewards Entries() const = 0;
    virtual Rewards Bag() const { return Entries(); }  // what is drawn from, where that is more than it tells of
    virtual int Chance() const { return 100; }         // that it gives anything, in percent
    virtual RewardConfig Given(RewardConfig entry) const { return entry; }  // what an entry turns into

    RewardProbabilityConfig LinesOf(const Rewards& entries) const;
    static Rewards WithExtra(Rewards entries, const Rewards& extra);  // none when there are no entries
};

}  // namespace com::brenk::merge_game
