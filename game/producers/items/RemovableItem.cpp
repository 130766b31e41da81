/*
 * Removal runs from a worker's timed job to a last tap. OnRemovalTap goes to the work until
 * OnWorkDone sets canRemoveAfter; from then on it gives LeftBehind, whose last reward takes the
 * place. If not all of it fits, the rest is saved for another tap.
 */
#include "game/producers/items/RemovableItem.h"

#include "game/board/effects/VFXManager.h"

namespace com::brenk::merge_game {

void RemovableItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    memory.Keep("RemoveAfterReward", canRemoveAfter);
    if (!canRemoveAfter) work->Remember(memory);
}

// A merge would take with it what has been paid for.
bool RemovableItem::CanMergeItem() const { return GivingItem::CanMergeItem() && !IsBeingRemoved() && !IsRemoved(); }

bool RemovableItem::WaitsForWorker() const {
    return IsUsedUp() && !IsBeingRemoved() && !IsRemoved() && !MyCell().IsBlock();
}

void RemovableItem::OnRemovalTap() {
    if (!IsRemoved()) return work->OnTap();
    HandingOut how = How();
    how.last = LastReward::TakesPlace;
    if (GiveAll(LeftBehind(), how) == HandedOut::TookPlace) return OnRemoved();
    MyCell().SaveData();
}

void RemovableItem::OnWorkBegin() {
    harvestFillbar->Hide();
    Report({.what = Removal(), .energy = work->energy});
}

void RemovableItem::OnWorkDone(bool) {
    canRemoveAfter = true;
    // Called for the drawing alone, so the rewards exist before they are shown and tapped.
    LeftBehind();
    ShowWaiting();
    VFXManager::Instance->PlayChopReadyParticle(MyCell());
}

}  // namespace com::brenk::merge_game
