#include "game/shop/ads/AdConfigManager.h"

namespace com::brenk::merge_game {

bool AdConfigManager::IsAdAvailableOnBuilding(TimeSpan) const {
    NotBuiltYet("AdConfigManager::IsAdAvailableOnBuilding");
    return false;
}

int AdConfigManager::GetBuildingSubtractTime(TimeSpan) const {
    NotBuiltYet("AdConfigManager::GetBuildingSubtractTime");
    return -1;
}

bool AdConfigManager::IsCharacterOrderAdAvailable(TimeSpan) const {
    return NotBuiltYet("AdConfigManager::IsCharacterOrderAdAvailable"), false;
}

bool AdConfigManager::IsIngredientsAdAvailable() const {
    return NotBuiltYet("AdConfigManager::IsIngredientsAdAvailable"), false;
}

void AdConfigManager::WatchedAd(AdsRewardType, Callback) { NotBuiltYet("AdConfigManager::WatchedAd"); }

bool AdConfigManager::IsInterstitialAdAvalible(InterstitialAdType) const {
    return NotBuiltYet("AdConfigManager::IsInterstitialAdAvalible"), false;
}

void AdConfigManager::ShowInterstitialAD() { NotBuiltYet("AdConfigManager::ShowInterstitialAD"); }

}  // namespace com::brenk::merge_game
