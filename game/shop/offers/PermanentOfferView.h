#pragma once

#include "game/core/ui/PageScroller.h"
#include "game/core/views/BaseView.h"
#include "game/shop/offers/OfferSlot.h"

namespace com::brenk::merge_game {

// The offer that is always there, with a page for energy, gems and coins each.
class PermanentOfferView : public BaseView {
public:
    void ShowSlot(int index);

    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, horizontalScrollSnap, permanentOfferSlotViews)

private:
    Ref<PageScroller> horizontalScrollSnap;
    std::vector<Ref<OfferSlot>> permanentOfferSlotViews;
    int firstPage = 0;
};

}  // namespace com::brenk::merge_game
