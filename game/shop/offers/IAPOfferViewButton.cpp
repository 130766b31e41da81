/*
 * Shows on the button how long its offer still runs, and opens that offer, with nothing besides,
 * on a click.
 */
#include "game/shop/offers/IAPOfferViewButton.h"

#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(IAPOfferViewButton)

void IAPOfferViewButton::OnActivated() {
    if (const auto end = Ask(&IAPOfferManager::GetEndTime, offerID)) object.Need<TimerPill>().ShowUntil(*end);
}

void IAPOfferViewButton::OnButtonClick() { Tell(&IAPOfferManager::ShowIAPOffer, offerID, {}); }

}  // namespace com::brenk::merge_game
