#pragma once

#include "game/board/bubbles/VisitBubble.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/shop/baskets/ProgressionBundleSlot.h"

namespace com::brenk::merge_game {

// The themes, to choose one.
class ProgressionBundleItemSelectionPopup : public Component {
public:
    void ShowPopup() { object.SetActive(true); }
    void HidePopup() { object.SetActive(false); }

    void OnActivated() override { GenerateItems(); }

    FIELDS_OF(Component, themes)
    OPERATIONS(ShowPopup, HidePopup)

private:
    void GenerateItems();

    Ref<ScrollList> themes;
};

// Baskets full of things for the board, in several themes. One is free; after a while all are packed anew.
class ProgressionBundleIAPView : public BaseView {
public:
    void SwapBundle(int targetBundleId);  // past the last theme comes the first
    void OnItemSwapButtonClick() { SwapBundle(selectionId + 1); }
    void ChooseTheme(int theme);
    void AddRewardToBubble(const ProgressionBundleSlotItem& item);
    void ResetIAPOffer();

    void OnShowStart() override;
    void OnHideStart() override;
    int PresentCount() const override;

    FIELDS_OF(BaseView, slots, themeText, themeIcon, themePicker, visitBubble, timer)
    OPERATIONS(OnItemSwapButtonClick)

private:
    Routine PackAnew();

    int selectionId = 0;  // the theme
    std::vector<Ref<ProgressionBundleSlot>> slots;
    Ref<Label> themeText;
    Ref<Image> themeIcon;
    Ref<ProgressionBundleItemSelectionPopup> themePicker;
    Ref<VisitBubble> visitBubble;
    Ref<TimerPill> timer;
    RoutineRun packing;
};

}  // namespace com::brenk::merge_game
