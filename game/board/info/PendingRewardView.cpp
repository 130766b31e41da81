#include "game/board/info/PendingRewardView.h"

#include "game/board/boosters/BoosterEventManager.h"

namespace com::brenk::merge_game {

REGISTER(PendingRewardView)

void PendingRewardView::Show(const Picture& picture, bool isHarvestItem) {
    if (keyImage) keyImage->SetActive(isHarvestItem && BoosterEventManager::Running<HarvestBoost>());
    rewardImage->picture = picture;
    SetRed(false);
    Show();
}

void PendingRewardView::Show(const Rewards& pending, bool isHarvestItem) {
    if (!pending.empty())
        Show(pending.front().GetRewardSprite(), isHarvestItem);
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
