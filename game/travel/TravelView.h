#pragma once

#include "game/core/entrances/UIAnimationViewGroup.h"
#include "game/core/views/BaseView.h"
#include "game/travel/TravelSlot.h"

namespace com::brenk::merge_game {

// The travel map: a card for each place that one can go to.
class TravelView : public BaseView {
public:
    void Show(Callback action = {}, bool isForceShow = false) override;
    void ShowArrowOnMetaSlot();  // points at the second island

    void OnViewHideDone() override;
    int NewsCount() const override;

    FIELDS_OF(BaseView, slot, slotParent, cardAnimation)

private:
    void MakeSlots();
    // Each new card takes the given place among the others; one after the other they pop up.
    template <class Places> void AddSlots(const Places& places, int siblingIndex);
    void ClearSlots();

    Template slot;
    Ref<Rect> slotParent;
    Ref<UIAnimationViewGroup> cardAnimation;
    std::vector<Ref<TravelSlot>> slots;
};

}  // namespace com::brenk::merge_game
