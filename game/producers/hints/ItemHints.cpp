#include "game/producers/hints/ItemHints.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(PendingRewardView)
REGISTER(CraftPopupView)
REGISTER(ConformationPopup)

// --- What it has to give ---

void PendingRewardView::Show(const Picture& picture, bool isHarvestItem) {
    if (keyImage) {
        const bool isPlayed = TutorialManager::Instance && TutorialManager::Instance->isTutorialPlayed;
        keyImage->SetActive(isHarvestItem && isPlayed && BoosterEventManager::Running<HarvestBoost>());
    }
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

// --- Questions ---

void CraftPopupView::Show(int energy) {
    button->Ask(energy);
    Show();
}

void ConformationPopup::Show(const std::string& text) {
    buttonText->text = text;
    Show();
}

}  // namespace com::brenk::merge_game
