#pragma once

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// Asks how the player likes the island: with stars, or with a letter to its makers.
class RateUsPopUp : public BaseView {
public:
    void OnRateButtonClick();
    void OnComplainButtonClick();
    void OnCloseButtonClick() { Hide(); }

    void OnShowStart() override;

    FIELDS_OF(BaseView, rateButton, complainButton)
    OPERATIONS(OnRateButtonClick, OnComplainButtonClick, OnCloseButtonClick)

private:
    Ref<GameObject> rateButton, complainButton;
};

}  // namespace com::brenk::merge_game
