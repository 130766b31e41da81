/*
 * Chooses between two icons by whether a regular worker is free or only instant ones are left.
 * Both events of WorkerHelper lead to the same method, as a change in either kind of worker can
 * change the choice.
 */
#include "game/board/workers/ItemWokerNotifyHelper.h"

#include "game/board/workers/WorkerHelper.h"

namespace com::brenk::merge_game {

REGISTER(ItemWokerNotifyHelper)

void ItemWokerNotifyHelper::OnCreated() {
    const CallbackWith<int> onChange{this, &ItemWokerNotifyHelper::SetInstantWokerImage};
    Tell(&WorkerHelper::RegisterOnValueChangeEvent, onChange);
    Tell(&WorkerHelper::RegisterOnInstanceWorkerValueChangeEvent, onChange);
}

void ItemWokerNotifyHelper::ShowItemWorkerNotify() {
    object.SetActive(true);
    SetInstantWokerImage(Ask(&WorkerHelper::AvailableWorker));
}

void ItemWokerNotifyHelper::SetInstantWokerImage(int freeWorkers) {
    // With 0 free and 1 instant worker the instant icon shows; with 0 of both it is notifyIcon
    // again.
    const bool isOnlyInstant = freeWorkers <= 0 && Ask(&WorkerHelper::InstantWorkerCount) > 0;
    notifyIcon->SetActive(!isOnlyInstant);
    instantWorkerIcon->SetActive(isOnlyInstant);
}

}  // namespace com::brenk::merge_game
