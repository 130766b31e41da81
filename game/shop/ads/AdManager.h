#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Shows advertisements.
class AdManager : public SerializedManager<AdManager> {
public:
    void ShowInterstitialAd(Callback onCloseAction);
    void ShowRewardAd(CallbackWith<bool> then);  // whether it was watched to the end

    FIELDS_OF(SerializedManager<AdManager>)
};

}  // namespace com::brenk::merge_game
