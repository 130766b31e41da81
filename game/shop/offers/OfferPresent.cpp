/*
 * Hands over a bought offer and reports it to IAPOfferManager, which decides what becomes of the
 * offer.
 */
#include "game/shop/offers/OfferPresent.h"

#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER_KIND(OfferPresent, PaidGrant)

bool OfferPresent::Give() const {
    // `besides` goes first: if it can't be given, the present isn't given either.
    if (!IAPOfferManager::Instance || !BelongsHere() || (besides && !besides->Give())) return false;
    PaidPresent::Give();
    IAPOfferManager::Instance->OnOfferBought(offerId, after);
    return true;
}

}  // namespace com::brenk::merge_game
