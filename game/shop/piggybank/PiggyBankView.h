#pragma once

#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/goals/tutorial/PointerArrowConfig.h"
#include "game/shop/piggybank/PiggyBankManager.h"

namespace com::brenk::merge_game {

// The pig, how much is in it, and what it costs to open.
class PiggyBankView : public BaseView {
public:
    void OnOpenButtonClick();
    void OnInfoButtonClick();

    void Init() override;
    void OnShowStart() override;
    int PresentCount() const override { return PiggyBankManager::Instance && IsFree(); }

    FIELDS_OF(BaseView, pig, words, fillBar, fillText, milestone, milestoneText, timer, openButton, openText, priced,
              free, pointerArrow)
    OPERATIONS(OnOpenButtonClick, OnInfoButtonClick)

private:
    void SetLayout();
    void SetMilestone();
    std::string OpenText() const;
    bool IsFree() const;
    bool IsForSale() const;

    Ref<Image> pig;
    Ref<Label> words;
    Ref<Image> fillBar;
    Ref<Label> fillText;
    Ref<Rect> milestone;
    Ref<Label> milestoneText;
    Ref<TimerPill> timer;
    Ref<Image> openButton;
    Ref<Label> openText;
    Picture priced;  // the face of the button when the pig is for sale
    Picture free;    // and otherwise
    Ref<PointerArrowConfig> pointerArrow;
};

// Says what the pig lives on.
class PiggyBankInfoView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
