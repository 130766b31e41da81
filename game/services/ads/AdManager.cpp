/*
 * Shows rewarded films and interstitials through two BaseAd objects and passes on how they ended.
 * WatchFilm wraps ShowRewardAd to add events for the placement and audience, so both share one
 * path to the film. Every request is answered, also when no ad can be shown.
 */
#include "game/services/ads/AdManager.h"

#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(AdManager)

bool AdManager::IsAdEnable() { return FirebaseRemoteConfig::IsFeatureEnable("AdsEnable"); }

void AdManager::OnStarted() {
    if (IsAdEnable()) outside::Ads::Get().Start(sdkKey, hasConsent);
}

void AdManager::ShowRewardAd(CallbackWith<bool> then) {
    if (!IsRewardVideoAvailable()) return then(false);
    Tell(&AnalyticsEventManager::LogEvent_AdsSuccessCount, "Click");
    const auto onEnded = [=, this](bool isWatched) {
        // The caller gets its answer first, also for a film that was broken off; the sound, the
        // listeners and the success events follow only for one watched to its end.
        then(isWatched);
        if (!isWatched) return;
        Sounds::Play("FilmEnds");
        onAdWatched.Raise();
        Tell(&AnalyticsEventManager::LogEvent_AdsSuccessCount, "Success");
        Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Aud_Ad_count", "");
    };
    rewardedVideo->Show({this, onEnded});
}

void AdManager::WatchFilm(const std::string& placement, const std::string& audience, CallbackWith<bool> then) {
    Tell(&AnalyticsEventManager::LogEvent_Ads_Info, placement, "Click");
    const auto onEnded = [=](bool isWatched) {
        then(isWatched);
        if (!isWatched) return;
        Tell(&AnalyticsEventManager::LogEvent_Ads_Info, placement, "Success");
        Tell(&AnalyticsEventManager::AdGAEvent, placement);
        Tell(&AnalyticsEventManager::Firebase_AUD_Event, audience, audience + "___");
    };
    // Without a film ShowRewardAd answers false at once, so onEnded passes that on and logs no
    // success.
    ShowRewardAd({this, onEnded});
}

void AdManager::ShowInterstitialAd(Callback onCloseAction) {
    if (!IsAdEnable() || !interstitial->IsAvailable()) return onCloseAction();
    // The result is ignored: the game goes on however the ad ended.
    const auto onEnded = [=](bool) {
        onCloseAction();
        Tell(&AnalyticsEventManager::Firebase_AUD_Event, "Ad_Interstitial_Count", "");
    };
    interstitial->Show({this, onEnded});
}

}  // namespace com::brenk::merge_game
