/*
 * Readies the settings of the film pixies at the start, then tells its base how long to wait for
 * the first wave and what to send in each. A wave goes out only while no pixie is flying and
 * IsAnyLeft allows one. WatchedAd is where a film is counted and reported.
 */
#include "game/meta/market/MetaPixiHelper.h"

#include "game/core/views/Lessons.h"
#include "game/meta/animals/AnimalCategoryHelper.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(MetaPixiHelper)

void MetaPixiHelper::OnStarted() {
    pixiDataConfig = FirebaseRemoteConfig::GetRemoteData("MetaAdPixiRemoteDataConfig", pixiDataConfig);
    // Both keys are set after the fetch, because its result replaces the whole struct.
    pixiDataConfig.countKey = "metaAdPixiPerDay";
    pixiDataConfig.endKey = "MetaAdPixiResetTimerKey";
    if (!isInLesson()) PixiHelper::OnStarted();
}

float MetaPixiHelper::SecondsToFirstWave() const {
    return float(Random::Range(pixiDataConfig.minWaitInSecondForFirstPixi, pixiDataConfig.maxWaitInSecondForFirstPixi));
}

float MetaPixiHelper::SendWave() {
    if (!IsAnyFlying() && pixiDataConfig.IsAnyLeft())
        Start(Send(adPixiPrefab, Random::Range(pixiDataConfig.minAdPixiCount, pixiDataConfig.maxAdPixiCount),
                   [this] { return GetAdDataAccoringLevel(); }));
    return float(pixiDataConfig.newPixiSpawnTime);
}

// Up to two plants that the player knows, and `fixRewardItemId`.
Rewards MetaPixiHelper::GetAdDataAccoringLevel() const {
    constexpr size_t kPlants = 2;
    auto plants = AnimalCategoryHelper::Instance->GetMetByCategory(AnimalCategory::Botany);
    Random::Shuffle(plants);
    // Cut after the shuffle, so that the pair differs from draw to draw. A player who knows one
    // plant gets that one and the fixed reward, two presents in all.
    plants.resize(std::min(plants.size(), kPlants));
    plants.push_back(fixRewardItemId);
    Rewards presents;
    for (int itemId : plants) presents.push_back({itemId, 0});
    return presents;
}

void MetaPixiHelper::WatchedAd(const RewardConfig& taken) {
    pixiDataConfig.Count();
    Tell(&AnalyticsEventManager::ZovuruRizuvev_AdsPixie, taken.itemID, taken.level);
}

}  // namespace com::brenk::merge_game
