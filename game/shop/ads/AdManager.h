#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Shows advertisements.
class AdManager : public Manager<AdManager> {
public:
    void ShowInterstitialAd(Callback onCloseAction);
    void ShowRewardAd(CallbackWith<bool> then);  // whether it was watched to the end

    // Told of each rewarded ad that was watched to its end.
    void RegisterOnAdWatched(Callback callback) { onAdWatched.Add(std::move(callback)); }
    void DeregisterOnAdWatched(const Callback& callback) { onAdWatched.Remove(callback); }

    FIELDS_OF(Manager<AdManager>)

private:
    Listeners<> onAdWatched;
};

}  // namespace com::brenk::merge_game
