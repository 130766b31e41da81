#include "game/shop/ads/AdManager.h"

namespace com::brenk::merge_game {

void AdManager::ShowInterstitialAd(Callback) { NotBuiltYet("AdManager::ShowInterstitialAd"); }

void AdManager::ShowRewardAd(CallbackWith<bool>) { NotBuiltYet("AdManager::ShowRewardAd"); }

}  // namespace com::brenk::merge_game
