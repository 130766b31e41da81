/*
 * Fills the popups that offer timed work: the time, the energy price and, where it applies, an
 * instant worker. The booster variant adds the unreduced time, and RemoveView swaps the harvest
 * bar for a row of its own while it is open. TimedWork chooses the popup and passes in both times.
 */
#include "game/producers/work/ItemTimeDetailView.h"

#include "game/board/workers/WorkerHelper.h"
#include "game/core/text/Extension.h"
#include "game/producers/work/TimedWork.h"

namespace com::brenk::merge_game {

REGISTER(ItemTimeDetailView)
REGISTER(BoosterEventItemTimeDetailView)
REGISTER(RemoveView)

void ItemTimeDetailView::Show(TimeSpan time, TimeSpan, int energy) {
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(time);
    if (button) button->Ask(energy);
    if (instantBuilderButton) AdjustBackGround();
    Show();
}

// The badge that the popup hid may come back.
void ItemTimeDetailView::Hide(Callback onHideComplete) {
    // TimedWork shows no badge while one of its popups is active, so it is asked from the hide
    // callback and not before hiding starts.
    const auto leave = [=, this] {
        if (auto* work = object.GetAbove<TimedWork>()) work->ShowBadge();
        onHideComplete();
    };
    BaseItemPopup::Hide({this, leave});
}

void ItemTimeDetailView::AdjustBackGround() {
    // Offered only when no ordinary worker is free and at least one instant worker exists; the
    // background grows to make room for the button.
    const bool isOffered = !Ask(&WorkerHelper::IsWorkerAvailable) && Ask(&WorkerHelper::InstantWorkerCount) > 0;
    instantBuilderButton->SetActive(isOffered);
    background->SetSize(isOffered ? maxSize : minSize);
}

void BoosterEventItemTimeDetailView::Show(TimeSpan time, TimeSpan fullTime, int energy) {
    reduceTimerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(fullTime);
    ItemTimeDetailView::Show(time, fullTime, energy);
}

void RemoveView::Show(TimeSpan time, TimeSpan fullTime, int energy) {
    row->SetFillCount(1);
    ItemTimeDetailView::Show(time, fullTime, energy);
    harvestFillbar->Hide();
}

void RemoveView::Hide(Callback onHideComplete) {
    ItemTimeDetailView::Hide(std::move(onHideComplete));
    harvestFillbar->Show();
}

}  // namespace com::brenk::merge_game
