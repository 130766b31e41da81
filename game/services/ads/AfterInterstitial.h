#pragma once

#include "game/services/ads/AdConfigManager.h"

namespace com::brenk::merge_game {

// Does something at a moment that may bring a short ad: when the ad is closed, or at once without one.
void AfterInterstitial(InterstitialAdType moment, const std::string& audienceEvent, const Callback& action);

}  // namespace com::brenk::merge_game
