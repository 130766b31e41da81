#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/ads/BaseAd.h"

namespace com::brenk::merge_game {

// The one door through which a feature shows a film. While there are none, nobody sees that there could be.
class AdManager : public Manager<AdManager> {
public:
    static bool IsAdEnable();

    bool IsRewardVideoAvailable() const { return IsAdEnable() && rewardedVideo->IsAvailable(); }
    void ShowRewardAd(CallbackWith<bool> then);  // whether it was watched to the end; false at once where there is none
    bool IsWatching() const { return rewardedVideo->IsUnderWay() || interstitial->IsUnderWay(); }

    // The same as `ShowRewardAd`. The makers are told where the film was offered, and to which audience its watcher
    // belongs.
    void WatchFilm(const std::string& placement, const std::string& audience, CallbackWith<bool> then);

    void LoadInterstitialAd() { interstitial->Load(); }
    void ShowInterstitialAd(Callback onCloseAction);  // called at once where there is none

    // Told of each rewarded ad that was watched to its end.
    void RegisterOnAdWatched(Callback callback) { onAdWatched.Add(std::move(callback)); }
    void DeregisterOnAdWatched(const Callback& callback) { onAdWatched.Remove(callback); }

    void OnStarted() override;

    FIELDS_OF(Manager<AdManager>, sdkKey, hasConsent, rewardedVideo, interstitial)

private:
    std::string sdkKey;  // by which the service knows the game
    bool hasConsent = false;
    Ref<BaseAd> rewardedVideo, interstitial;
    Listeners<> onAdWatched;
};

}  // namespace com::brenk::merge_game
