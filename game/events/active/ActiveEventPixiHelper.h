#pragma once

#include "game/shop/pixies/PixiHelper.h"
#include "game/shop/pixies/PixieFilms.h"

namespace com::brenk::merge_game {

// What one may choose from for a film: energy of the isle, and things.
struct EventAdPixiRewardData {
    int energy = 0;
    Rewards itemIdAndLevelConfigs;
    FIELDS(energy, itemIdAndLevelConfigs)
};

// Sends pixies over a live event's isle. They carry things from there, which are worth more the more land is open.
class ActiveEventPixiHelper : public PixiHelper {
public:
    void OnStarted() override;
    void WatchedAd(const RewardConfig& taken) override;

    FIELDS_OF(PixiHelper, minPixiCount, maxPixiCount, minWaitInSecond, maxWaitInSecond, films, pixiReward, filmPresents)

protected:
    float SecondsToFirstWave() const override { return float(Random::Range(minWaitInSecond, maxWaitInSecond)); }
    float SendWave() override;

private:
    template <class Table> static Table ForOpenLand(const OrderedMap<int, Table>& tables);
    Rewards GetDataAccoringLevel() const;  // a new draw
    Rewards GetAdDataAccoringLevel() const;

    int minPixiCount = 3, maxPixiCount = 5;  // in a wave: up to but not including the second
    int minWaitInSecond = 150, maxWaitInSecond = 300;
    PixieFilms films;
    // By the highest open land; 0: for all others
    OrderedMap<int, std::shared_ptr<RewardData>> pixiReward;
    OrderedMap<int, EventAdPixiRewardData> filmPresents;
};

}  // namespace com::brenk::merge_game
