/*
 * Puts the next reward's picture in the popup and tints its background and tip together. Red lasts
 * until the next picture or until it hides, as both set the colour back to white.
 */
#include "game/board/info/PendingRewardView.h"

namespace com::brenk::merge_game {

REGISTER(PendingRewardView)

void PendingRewardView::Show(const Picture& picture) {
    rewardImage->picture = picture;
    SetRed(false);
    Show();
}

void PendingRewardView::Show(const Rewards& pending) {
    // With nothing pending, Hide runs only if the popup is open.
    if (!pending.empty())
        Show(pending.front().GetRewardSprite());
    else if (IsActive())
        Hide();
}

void PendingRewardView::Hide(Callback onHideComplete) {
    SetRed(false);
    BaseItemPopup::Hide(std::move(onHideComplete));
}

void PendingRewardView::SetRed(bool isRed) {
    bgImage->color = pointImage->color = isRed ? redColor : Color(1, 1, 1, 1);
}

}  // namespace com::brenk::merge_game
