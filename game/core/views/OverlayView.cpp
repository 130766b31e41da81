/*
 * Keeps the latest wish apart from the animation, during which the base class ignores requests,
 * and compares the two on arrival.
 */
#include "game/core/views/OverlayView.h"

namespace com::brenk::merge_game {

void OverlayView::Show(Callback action, bool isForceShow) {
    // Set before the base call, which without an animation runs the hook below at once.
    isWanted = true;
    if (IsActive())
        onReturn = std::move(action);
    else
        BaseView::Show(std::move(action), isForceShow);
}

void OverlayView::Hide() {
    isWanted = false;
    onReturn = {};
    BaseView::Hide();
}

void OverlayView::OnViewShowDone() {
    if (!isWanted) BaseView::Hide();
}

void OverlayView::OnViewHideDone() {
    if (isWanted) BaseView::Show(std::exchange(onReturn, {}));
}

}  // namespace com::brenk::merge_game
