/*
 * Asks AdConfigManager whether the moment allows a short ad, and hands AdManager a callback for
 * its end. That callback runs the action, then starts the rest through ShowInterstitialAD and
 * reports the audience event.
 */
#include "game/services/ads/AfterInterstitial.h"

#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

void AfterInterstitial(InterstitialAdType moment, const std::string& audienceEvent, const Callback& action) {
    if (!AdManager::Instance || !Ask(&AdConfigManager::IsInterstitialAdAvalible, moment)) return action();
    const auto onClosed = [=] {
        action();
        Tell(&AdConfigManager::ShowInterstitialAD);
        Tell(&AnalyticsEventManager::Firebase_AUD_Event, audienceEvent, std::string());
    };
    AdManager::Instance->ShowInterstitialAd({AdManager::Instance.Get(), onClosed});
}

}  // namespace com::brenk::merge_game
