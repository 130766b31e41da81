#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Shows advertisements.
class AdManager : public SerializedManager<AdManager> {
public:
    void ShowInterstitialAd(Callback onCloseAction);

    FIELDS_OF(SerializedManager<AdManager>)
};

}  // namespace com::brenk::merge_game
