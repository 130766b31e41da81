#include "game/producers/items/RemovableItem.h"

#include "game/board/effects/VFXManager.h"
#include "game/events/timed/EventPoints.h"
#include "game/presentation/sound/SoundManager.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

// --- From one start of the game to the next ---

void RemovableItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    memory.Keep("RemoveAfterReward", canRemoveAfter);
    memory.KeepIfAny(RemoveEndKey(), removeEnd);
}

void RemovableItem::GoOnWithRemoval(bool isReportedAgain) {
    if (canRemoveAfter) removeEnd.reset();
    if (!removeEnd) return;
    if (removeEnd->IsOver()) return OnRemoveTimeOver();
    UseWorker(isReportedAgain);
    Count();
}

// --- The removal ---

// A merge would take with it what has been paid for.
bool RemovableItem::CanMergeItem() const { return GivingItem::CanMergeItem() && !IsBeingRemoved() && !IsRemoved(); }

void RemovableItem::OnRemovalTap() {
    if (IsBeingRemoved()) return timerTicker->OfferToFinish();
    if (!IsRemoved()) {
        removeView->IsActive() ? removeView->Hide()
                               : removeView->Show(TimeSpan::Seconds(RemoveSeconds()), RemoveEnergy());
        return;
    }
    HandingOut how = How();
    how.last = LastReward::TakesPlace;
    if (GiveAll(LeftBehind(), how) == HandedOut::TookPlace) return OnRemoved();
    MyCell().SaveData();
}

void RemovableItem::OnRemoveButton() {
    if (IsWorkerInProgress() || IsBeingRemoved() || IsRemoved()) return;
    if (HasEnergyFor(RemoveEnergy()) && UseWorker(true)) OnRemoveUseWorkerSuccess();
}

void RemovableItem::OnRemoveUseWorkerSuccess() {
    if (!PayEnergy(RemoveEnergy(), *this)) return FreeWorker(false);
    removeView->Hide();
    removeEnd.emplace().Begin(RemoveSeconds());
    Count();
    OnRemoveBegin();
    MyCell().SaveData();
    SoundManager::Play(SFXType::MainSource);
    TellEvents(RemoveEnergy(), MyCell(), EventBehaviourType::DigResourceEvent);
}

void RemovableItem::Count() { timerTicker->Show(*removeEnd, {}, {this, &RemovableItem::OnRemoveTimeOver}); }

void RemovableItem::OnRemoveTimeOver() {
    if (!IsBeingRemoved()) return;
    removeEnd.reset();
    canRemoveAfter = true;
    timerTicker->Hide();
    FreeWorker(false);
    LeftBehind();
    ShowWaiting();
    MyCell().SaveData();
    VFXManager::Instance->PlayChopReadyParticle(MyCell());
}

float RemovableItem::GetBuilderUseTimeForNotification(TimeSpan threshold) const {
    const bool isLong = threshold < TimeSpan::Seconds(RemoveSeconds());
    return isLong && removeEnd && IsWorkerInProgress() ? float(removeEnd->Left().TotalSeconds()) : 0;
}

}  // namespace com::brenk::merge_game
