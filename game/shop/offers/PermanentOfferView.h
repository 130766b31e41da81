#pragma once

#include "game/core/ui/PageScroller.h"
#include "game/core/ui/PresentCards.h"
#include "game/core/views/BaseView.h"
#include "game/shop/offers/OfferRecords.h"
#include "game/shop/store/BuyButton.h"
#include "game/shop/store/PaidPresent.h"

namespace com::brenk::merge_game {

// A page of the offer that is always there.
class PermanentOfferSlotView : public Component {
public:
    void Init(const PermanentRemoteConfig& record);
    void OnBuyButtonClick();

    FIELDS_OF(Component, presents, buyButton)
    OPERATIONS(OnBuyButtonClick)

private:
    PaidPresent::Amounts Amounts() const;

    PermanentRemoteConfig permanentRemoteConfig;
    Ref<PresentCards> presents;
    Ref<BuyButton> buyButton;
};

// The offer that is always there, with a page for energy, gems and coins each.
class PermanentOfferView : public BaseView {
public:
    void ShowSlot(int index);

    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, horizontalScrollSnap, permanentOfferSlotViews)

private:
    Ref<PageScroller> horizontalScrollSnap;
    std::vector<Ref<PermanentOfferSlotView>> permanentOfferSlotViews;
    int firstPage = 0;
};

}  // namespace com::brenk::merge_game
