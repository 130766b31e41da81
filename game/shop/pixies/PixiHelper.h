#pragma once

#include "game/board/rewards/RewardData.h"
#include "game/core/managers/Manager.h"
#include "game/core/time/Countdown.h"
#include "game/shop/pixies/Pixi.h"

namespace com::brenk::merge_game {

using CountOfItems = OrderedMap<int, OrderedMap<int, int>>;  // item id → level → how many

// How many presents of each kind film pixies may bring, until the time is over that begins with the first one. What
// isn't listed they bring as often as they like.
struct PixiAdConfig {
    bool isEnable = true;
    int resetTimeInSeconds = 28800;
    CountOfItems itemIdLevelWithCountRemoteConfig;
    FIELDS(isEnable, resetTimeInSeconds, itemIdLevelWithCountRemoteConfig)
};

// Sends pixies over the board, wave after wave: the less the player has growing there, the more of them come. With each
// wave comes one who shows a film, if there is one and a present for it. All are children of this object.
class PixiHelper : public Manager<PixiHelper> {
public:
    void NotCollectRemovePixi();                        // one has left the board with what it carried
    virtual void WatchedAd(const RewardConfig& taken);  // for a film
    void SpawnPixiWithArrow();                          // three, for the lesson about them

    void OnStarted() override;

    FIELDS_OF(Manager<PixiHelper>, pixiPrefab, taughtPixiPrefab, adPixiPrefab, energyPixiPrefab, ingredientPixiPrefab,
              adPixiRewardDatas, adPixiRemoteConfig)

protected:
    virtual float SecondsToFirstWave() const { return 5; }
    virtual float SendWave();  // if it is time for one; answers after how many seconds to look again

    bool IsAnyFlying() const;
    Routine Send(Template who, int count, std::function<Rewards()> load);  // one after the other

    Template pixiPrefab, adPixiPrefab;

private:
    struct AdPixiSaveDataConfig {
        Countdown endTime;
        CountOfItems itemIdLevelWithCounts;
        FIELDS(endTime, itemIdLevelWithCounts)
    };

    Routine Visit(float pause);
    static vec3 BeginningOfAWay();
    void SendThoseOfBoosters();
    Rewards DrawPresents();
    bool IsAvailable(const RewardConfig& present) const;

    Template taughtPixiPrefab;                        // fingers point at them
    Template energyPixiPrefab, ingredientPixiPrefab;  // boosters bring them
    std::vector<RewardData> adPixiRewardDatas;        // each of them is what one film pixie offers
    PixiAdConfig adPixiRemoteConfig;
    AdPixiSaveDataConfig watched;
    int coming = 0;          // that are still on their way to the board
    bool isOverdue = false;  // the next wave only waits for the last one to go
    RoutineRun visits;
};

}  // namespace com::brenk::merge_game
