#pragma once

#include "game/shop/offers/OfferRecords.h"
#include "game/shop/store/PaidPresent.h"

namespace com::brenk::merge_game {

// What an offer brings. The offer learns that it was bought in the same moment.
class OfferPresent : public PaidPresent {
public:
    int offerId = 0;
    AfterSale after = AfterSale::GoesOn;
    std::shared_ptr<PaidGrant> besides;  // may be none

    using PaidPresent::PaidPresent;

    bool Give() const override;

    FIELDS_OF(PaidPresent, offerId, after, besides)

protected:
    bool IsForOneBoard() const override { return besides || PaidPresent::IsForOneBoard(); }
};

}  // namespace com::brenk::merge_game
