#pragma once

#include "game/core/views/SubView.h"
#include "game/shop/offers/OfferSlot.h"

namespace com::brenk::merge_game {

// Energy and gems for money.
class EnergyOfferView : public SubView {
public:
    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(SubView, offerName, decoyOfferSlotViews)

private:
    std::string offerName = "EnergyOffer";  // in reports of how often it is seen
    std::vector<Ref<OfferSlot>> decoyOfferSlotViews;
};

}  // namespace com::brenk::merge_game
