#pragma once

#include "game/core/entrances/UIAnimationViewGroup.h"
#include "game/core/views/BaseView.h"
#include "game/shop/gems/GemsShopSlotView.h"

namespace com::brenk::merge_game {

class Shopkeeper;

// The shop for gems: its cards pop up one after the other.
class GemsShopView : public BaseView {
public:
    using BaseView::Show;
    void Show(int missing);  // to a player who lacks so many
    void OnShowStart() override;

    FIELDS_OF(BaseView, bigCard, smallCard, bigParent, smallParent, cardAnimation, keeper)

private:
    void MakeCards();
    void OnPurchase(const std::string& product);

    Template bigCard, smallCard;
    Ref<GameObject> bigParent, smallParent;
    Ref<UIAnimationViewGroup> cardAnimation;
    Ref<Shopkeeper> keeper;
    std::vector<Ref<GemsShopSlotView>> cards;
};

}  // namespace com::brenk::merge_game
