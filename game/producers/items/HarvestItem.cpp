/*
 * A crop's state lies in three things: the timer, the rewards that wait and currentHarvestCount.
 * PrepareReward draws a harvest and moves the count on, GivePendingReward hands it out and starts
 * the timer for the next, and OnItemReady closes the circle. With four entries in harvests, three
 * are harvests and the fourth is the removal, so the count runs from 0 to 3. At 3, with nothing
 * waiting and no timer running, the crop is dead and taps go to the removal in RemovableItem.
 */
#include "game/producers/items/HarvestItem.h"

#include "game/core/popups/ToastMessageView.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/views/Lessons.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(HarvestItem)

bool HarvestItem::IsMyTutorialComplete() { return IsOver(Lesson::WakeThree); }

// --- From one start of the game to the next ---

void HarvestItem::InitItem(BaseCell& cell, const FieldMap* data) {
    harvests = EachByItself(harvestConfig);
    // There must be one entry at least: Harvests() takes one off the size, and harvests.back() is
    // read for the removal.
    if (harvests.empty()) harvests.emplace_back();
    RemovableItem::InitItem(cell, data);
    // Content may list fewer harvests than a kept count; after this the count is a valid index
    // into harvests.
    currentHarvestCount = std::clamp(currentHarvestCount, 0, Harvests());
    harvestFillbar->SetFillCount(1);
    work->GoOn();
    harvestTimerView->GoOn({this, &HarvestItem::OnItemReady});
    if (!IsGrowing() && pendingReward.empty() && currentHarvestCount == 0) PrepareReward();
    SetCropRender();
    ShowWaiting();
    if (!IsMyTutorialComplete())
        Tell(&TutorialManager::RegisterOnTutorialStepComplete, {this, &HarvestItem::OnTutorialStepComplete});
}

void HarvestItem::Remember(Memory memory) {
    RemovableItem::Remember(memory);
    memory.Keep("HarvestCount", currentHarvestCount);
    harvestTimerView->Remember(memory);
    RememberWaiting(memory);
}

// --- It grows ---

void HarvestItem::PrepareReward() {
    const HarvestItemConfig& harvest = harvests[size_t(currentHarvestCount)];
    if (harvest.rewardData) pendingReward = harvest.rewardData->GetRewards();
    currentHarvestCount = std::min(currentHarvestCount + 1, Harvests());
}

void HarvestItem::OnItemReady() {
    PrepareReward();
    SetCropRender();
    ShowWaiting();
    MyCell().SaveData();
    if (Vfx()) Vfx()->PlayOnclickAnimationWithoutSound();
}

// --- How it looks ---

void HarvestItem::ShowWaiting() {
    const bool isKnown = !MyCell().IsBlock() && IsMyTutorialComplete();
    pendingRewardView->Show(isKnown && !IsBeingRemoved() ? pendingReward : Rewards());
}

void HarvestItem::SetCropRender() {
    // After the removal pendingReward holds what is left behind, which must not look like a ripe
    // harvest.
    const bool isRipe = !pendingReward.empty() && !IsRemoved();
    const Picture& look = isRipe ? harvestCropSprite : IsDeadCrop() || IsRemoved() ? deadCropSprite : normalCropSprite;
    animationConfig->ItemSprite->picture = look ? look : Render();
    sparklingParticles->SetActive(isRipe && !MyCell().IsBlock());
    harvestFillbar->ShowIf(WaitsForWorker());
}

// Once the first lesson is over, a crop shows what it has to give.
void HarvestItem::OnTutorialStepComplete(int, int) { ShowWaiting(); }

void HarvestItem::SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) {
    RemovableItem::SetMaterial(material, layer);
    if (harvests.empty()) return;
    SetCropRender();
    ShowWaiting();
}

// --- Taps ---

void HarvestItem::OnItemClicked() {
    if (MyCell().IsBlock()) return;
    RemovableItem::OnItemClicked();
    if (IsOver(Lesson::WakeThree) && !IsPast(Lesson::Harvest)) return;  // the player is led elsewhere
    if (!IsMyTutorialComplete()) {
        if (tutorialInfoPopup) tutorialInfoPopup->IsActive() ? tutorialInfoPopup->Hide() : tutorialInfoPopup->Show();
        return;
    }
    if (IsGrowing()) return harvestTimerView->OnTap(Harvests(), Harvests() - currentHarvestCount);
    if (IsDeadCrop() || IsBeingRemoved() || IsRemoved()) return OnRemovalTap();
    GivePendingReward();
}

// Experience and coins come with the last thing of a harvest.
void HarvestItem::GivePendingReward() {
    if (GiveAll(pendingReward, How()) == HandedOut::NotAll) {
        // What found no room stays in the list for the next tap; neither the pay nor the timer
        // comes before it is gone.
        Struggle();
    } else {
        PayForHarvest();
        if (currentHarvestCount < Harvests())
            harvestTimerView->Begin(harvests[size_t(currentHarvestCount)].harvestTimeInSecond);
        else if (isInLesson())
            ToastMessageView::Tell("Used up");
    }
    SetCropRender();
    MyCell().SaveData();
}

void HarvestItem::PayForHarvest() {
    // PrepareReward has already moved the count on, so the harvest in hand is one back: at count 1
    // it is harvests[0].
    const HarvestItemConfig& harvest = harvests[size_t(std::max(0, currentHarvestCount - 1))];
    GiveExperience(harvest.xp);
    GiveCoins(harvest.coin);
}

Rewards HarvestItem::TakeHarvest() {
    if (pendingReward.empty() || !IsMyTutorialComplete()) return {};
    PayForHarvest();
    // The list goes to the caller and is left empty here, so a tap can't give the same harvest
    // again.
    return std::exchange(pendingReward, {});
}

// --- Taken away ---

Rewards& HarvestItem::LeftBehind() {
    // A list that still holds something isn't drawn anew, so repeated taps go on with what
    // remains.
    if (pendingReward.empty() && harvests.back().rewardData) pendingReward = harvests.back().rewardData->GetRewards();
    return pendingReward;
}

void HarvestItem::OnRemoved() { Report({Doing::ClearCrop}); }

}  // namespace com::brenk::merge_game
