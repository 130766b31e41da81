/*
 * Ties the window's buttons to the state of its wheel. AwaitTurn makes both ready, and Turn locks
 * them until the landing.
 */
#include "game/shop/wheel/WheelView.h"

namespace com::brenk::merge_game {

void WheelView::Hide() {
    if (spinWheel->spinWheelState != SpinWheelState::ROTATING) BaseView::Hide();
}

void WheelView::OnShowStart() {
    BaseView::OnShowStart();
    AwaitTurn();
}

void WheelView::AwaitTurn() {
    spinWheel->Idle();
    spinButton->isInteractable = true;
    enableBackButton = true;
}

// The wheel must be idling, since OnSpinTheWheel otherwise ignores the call and onLanded never
// runs. The spin button stays locked until AwaitTurn.
void WheelView::Turn(int section, Callback onLanded) {
    spinButton->isInteractable = false;
    enableBackButton = false;
    const auto land = [=, this] {
        enableBackButton = true;
        onLanded();
    };
    spinWheel->OnSpinTheWheel(section, {this, land});
}

Picture WheelView::PictureOf(RewardIconId energy) const {
    return rewardIconDirectory.Get(energy, rewardIconDirectory.Get(RewardIconId::ENERGY_SMALL));
}

}  // namespace com::brenk::merge_game
