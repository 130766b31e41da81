#include "game/shop/ads/AdManager.h"

namespace com::brenk::merge_game {

void AdManager::ShowInterstitialAd(Callback) { NotBuiltYet("AdManager::ShowInterstitialAd"); }

}  // namespace com::brenk::merge_game
