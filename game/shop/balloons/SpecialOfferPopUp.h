#pragma once

#include "game/shop/market/ItemBuyConformationView.h"

namespace com::brenk::merge_game {

// Offers what a balloon carries.
class SpecialOfferPopUp : public ItemBuyConformationView {
public:
    using ItemBuyConformationView::Show;
    void Show(int itemId, int level, Callback successAction);

    FIELDS_OF(ItemBuyConformationView, offerTextParent, offerText)

private:
    Ref<GameObject> offerTextParent;
    Ref<Label> offerText;  // the discount
};

}  // namespace com::brenk::merge_game
