#pragma once

#include "game/shop/pixies/PixiHelper.h"
#include "game/shop/pixies/PixieFilms.h"

namespace com::brenk::merge_game {

// When film pixies come to the second island, and how many at once: up to but not including the second number.
struct MetaAdPixiRemoteDataConfig : PixieFilms {
    int minAdPixiCount = 1, maxAdPixiCount = 1;
    int minWaitInSecondForFirstPixi = 0, maxWaitInSecondForFirstPixi = 30;
    int newPixiSpawnTime = 60;
    FIELDS_OF(PixieFilms, minAdPixiCount, maxAdPixiCount, minWaitInSecondForFirstPixi, maxWaitInSecondForFirstPixi,
              newPixiSpawnTime)
};

// Sends film pixies over the second island once its lessons are over. They bring sleepers that the player knows.
class MetaPixiHelper : public PixiHelper {
public:
    void OnStarted() override;
    void WatchedAd(const RewardConfig& taken) override;

    FIELDS_OF(PixiHelper, fixRewardItemId, pixiDataConfig)

protected:
    float SecondsToFirstWave() const override;
    float SendWave() override;

private:
    Rewards GetAdDataAccoringLevel() const;  // a new draw

    int fixRewardItemId = -1;  // that each pixie has as well
    MetaAdPixiRemoteDataConfig pixiDataConfig;
};

}  // namespace com::brenk::merge_game
