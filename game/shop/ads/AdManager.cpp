/*
 * Starts the ad network if the remote switch is on, and shows ads in such a way that the caller's
 * callback runs at once when no ad can be shown.
 */
#include "game/shop/ads/AdManager.h"

#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(AdManager)

bool AdManager::IsAdEnable() { return FirebaseRemoteConfig::IsFeatureEnable("AdsEnable"); }

void AdManager::OnStarted() {
    if (IsAdEnable()) outside::Ads::Get().Start(sdkKey, hasConsent);
}

void AdManager::ShowRewardAd(CallbackWith<bool> then) {
    if (!IsRewardVideoAvailable()) return then(false);
    // The caller hears first and the listeners after him; an ad that was broken off reaches only
    // the caller, with false.
    rewardedVideo->Show({this, [=, this](bool isWatched) {
                             then(isWatched);
                             if (isWatched) onAdWatched.Raise();
                         }});
}

void AdManager::ShowInterstitialAd(Callback onCloseAction) {
    if (!IsAdEnable() || !interstitial->IsAvailable()) return onCloseAction();
    interstitial->Show({this, [=](bool) { onCloseAction(); }});
}

}  // namespace com::brenk::merge_game
