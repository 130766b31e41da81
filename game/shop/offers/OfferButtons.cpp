/*
 * Keeps a row of offer buttons, one for each id, and switches two fixed buttons on and off. Each
 * change of the row refreshes the fixed ones, since the decoy button depends on which offers are
 * in it.
 */
#include "game/shop/offers/OfferButtons.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/shop/offers/IAPOfferManager.h"
#include "game/shop/offers/PermanentOfferView.h"

namespace com::brenk::merge_game {

REGISTER(OfferButtons)

void OfferButtons::AddOfferButton(int offerID, const Template& look) {
    if (!look) return;
    if (!IAPButtons.Find(offerID)) IAPButtons.Add(look, object, offerID);
    RefreshFixedOffers();
}

void OfferButtons::RemoveOfferButton(int offerId) {
    IAPButtons.Remove(offerId);
    RefreshFixedOffers();
}

void OfferButtons::RefreshFixedOffers() {
    const auto* offers = IAPOfferManager::Instance.Get();
    SetDecoyOfferButton();
    // The permanent offer gives way to the starter offer while that is active and not yet
    // completed.
    SetPermanentOfferButton(!offers || !offers->isActiveStarterOffer || offers->IsStarterOfferEnd());
}

void OfferButtons::SetDecoyOfferButton() {
    if (!decoyOfferButton) return;
    const auto* offers = IAPOfferManager::Instance.Get();
    const auto goesWithEvent = [offers](auto& button) { return offers->IsPassiveEventOfferId(button->offerID); };
    // `offers` is tested first because goesWithEvent uses the pointer. One event offer in the row
    // is enough to hide the decoy button.
    decoyOfferButton->SetActive(offers && offers->IsDecoyOfferEnable() &&
                                std::ranges::none_of(IAPButtons.All(), goesWithEvent));
}

void OfferButtons::SetPermanentOfferButton(bool isActive) {
    if (permanentOfferButton)
        permanentOfferButton->SetActive(isActive && Ask(&IAPOfferManager::IsActivePermanentOffer));
}

void OfferButtons::OnPermanentOfferButtonClick() {
    if (auto* view = GameplayUIManager::Find<PermanentOfferView>()) view->ShowSlot(0);
}

}  // namespace com::brenk::merge_game
