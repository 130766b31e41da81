/*
 * Shows the points won by feeding, and offers the chest when a reward waits. Points that arrive by
 * animation move the bar through `SetAnimalPointAmount`, and the last of them brings it to the
 * manager's own count. A tap gives the reward, or explains the chest if there is none.
 */
#include "game/meta/feeding/MetaAnimalChestButton.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/meta/feeding/MetaFeedManager.h"
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(MetaAnimalChestButton)
REGISTER(AnimalChestInfoView)

namespace {
constexpr const char* kIsArrowKnown = "isAnimalPointArrowShown";
}

int AnimalChestInfoView::NewsCount() const { return Ask(&MetaFeedManager::RewardCount); }

void MetaAnimalChestButton::OnStarted() {
    if (const auto* flights = GameplayUIManager::Find<VFXView>())
        flights->animalPointAnimation->RegisterObjectAnimationComplete(
            {this, &MetaAnimalChestButton::SetAnimalPointAmount});
    // Nothing arrived, yet it counts as the last: this takes the current points and sets the bar
    // without animation.
    SetAnimalPointAmount(0, true);
}

// A full bar is seen to run full, and begins anew.
void MetaAnimalChestButton::SetAnimalPointAmount(int arrived, bool isLast) {
    const auto* feeding = MetaFeedManager::Instance.Get();
    if (!feeding) return;
    const int all = feeding->MaxPoint();
    // With 8 of 10 shown, 3 more stop at 10, and only the last arrival replaces that with the real
    // count.
    shown = isLast ? feeding->CurrentPoint() : std::min(shown + arrived, all);
    points->text = Text(shown, "/", all);
    const float part = float(shown) / float(all);
    arrived > 0 ? fillBarAnimation->FillAnimation(part) : fillBarAnimation->SetDirectFill(part);
    SetRewardClaimGo(feeding->RewardCount() > 0);
}

void MetaAnimalChestButton::SetRewardClaimGo(bool isActive) {
    claimGO->SetActive(isActive);
    arrow->SetActive(isActive && !GetFlag(kIsArrowKnown));
}

void MetaAnimalChestButton::OnFeedButtonClick() {
    if (Ask(&MetaFeedManager::RewardCount) <= 0) return Explain();
    // From now on the arrow stays away, even when the next reward waits.
    SetFlag(kIsArrowKnown, true);
    SetRewardClaimGo(false);
    MetaFeedManager::Instance->GiveReward();
}

void MetaAnimalChestButton::Explain() {
    if (IsHeldByLesson()) return;
    GameplayUIManager::Instance->ShowView<AnimalChestInfoView>();
}

}  // namespace com::brenk::merge_game
