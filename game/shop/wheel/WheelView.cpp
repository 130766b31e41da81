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
}

void WheelView::Turn(int section, Callback onLanded) {
    spinButton->isInteractable = false;
    spinWheel->OnSpinTheWheel(section, std::move(onLanded));
}

}  // namespace com::brenk::merge_game
