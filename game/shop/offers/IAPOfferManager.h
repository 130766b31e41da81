#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The offers for sale, and when each is shown. An operation that shows one tells whether there was any.
class IAPOfferManager : public SerializedManager<IAPOfferManager> {
public:
    bool ShowCoinOneTimeOffer();
    bool ShowGemOneTimeOffer();
    bool ShowEnergyOneTimeOffer();
    void ShowIAPOffer(int offerId, Callback onBought);

    FIELDS_OF(SerializedManager<IAPOfferManager>)
};

}  // namespace com::brenk::merge_game
