#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/ui/KeyedButtons.h"
#include "game/shop/offers/IAPOfferViewButton.h"

namespace com::brenk::merge_game {

// The offers that run, in a row at the edge of the screen. Two more have signs in Shop Street while no other
// is in their place.
class OfferButtons : public Manager<OfferButtons> {
public:
    void AddOfferButton(int offerID, const Template& look);
    void RemoveOfferButton(int offerId);
    void RefreshFixedOffers();
    void SetDecoyOfferButton();
    void SetPermanentOfferButton(bool isActive);
    void OnPermanentOfferButtonClick();

    FIELDS_OF(Manager<OfferButtons>, decoyOfferButton, permanentOfferButton)
    OPERATIONS(OnPermanentOfferButtonClick)

private:
    KeyedButtons<IAPOfferViewButton, &IAPOfferViewButton::offerID> IAPButtons;
    Ref<GameObject> decoyOfferButton;
    Ref<GameObject> permanentOfferButton;
};

}  // namespace com::brenk::merge_game
