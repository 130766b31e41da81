#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// How an offer looks: its window, and its button at the edge of the screen.
struct IAPDataConfig {
    Template offerView;
    Template offerViewButton;
    FIELDS(offerView, offerViewButton)
};

// The offers for sale, and when each is shown. An operation that shows one tells whether there was any.
class IAPOfferManager : public Manager<IAPOfferManager> {
public:
    static constexpr int kStarterOffer = 3;

    bool isActiveStarterOffer = false;
    OrderedMap<int, IAPDataConfig> passiveEventOffer;  // those that come with an event
    std::vector<int> completedOffeID;                  // over for good

    bool IsStarterOfferEnd() const;
    bool IsActivePermanentOffer() const;
    bool IsDecoyOfferEnable() const;
    bool IsPassiveEventOfferId(int offerId) const { return passiveEventOffer.Has(offerId); }

    bool ShowCoinOneTimeOffer();
    bool ShowGemOneTimeOffer();
    bool ShowEnergyOneTimeOffer();
    void ShowIAPOffer(int offerId, Callback onBought);

    FIELDS_OF(Manager<IAPOfferManager>, passiveEventOffer)
};

}  // namespace com::brenk::merge_game
