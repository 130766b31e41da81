#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// The pig is tickled, and laughs until all gems have jumped out.
class PiggyBankRewardView : public BaseView {
public:
    void OnOpenButtonClick();
    void OnCollectButtonClick();

    void OnShowStart() override;
    void OnViewShowDone() override;

    FIELDS_OF(BaseView, pig, gems, heading, openButton, collectButton, infoText, rewardText)
    OPERATIONS(OnOpenButtonClick, OnCollectButtonClick)

private:
    Routine Come();
    Routine Open();

    Ref<Animator> pig;
    Ref<GameObject> gems;  // that jump out
    Ref<Animator> heading;
    Ref<GameObject> openButton;
    Ref<GameObject> collectButton;
    Ref<Label> infoText;
    Ref<Label> rewardText;  // how many gems there are
};

}  // namespace com::brenk::merge_game
