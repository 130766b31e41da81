#pragma once

#include "game/core/travel/TravelSlot.h"
#include "game/core/views/BaseView.h"
#include "game/presentation/panels/UIAnimationViewGroup.h"

namespace com::brenk::merge_game {

// The travel map: a card for each place that one can go to.
class TravelView : public BaseView {
public:
    void Show(Callback action = {}, bool isForceShow = false) override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, slot, slotParent, cardAnimation)

private:
    void MakeSlots();
    void ClearSlots();

    Template slot;
    Ref<Rect> slotParent;
    Ref<UIAnimationViewGroup> cardAnimation;
    std::vector<Ref<TravelSlot>> slots;
};

}  // namespace com::brenk::merge_game
