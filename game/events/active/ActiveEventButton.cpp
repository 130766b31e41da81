/*
 * Binds a button to the progress of one event and chooses its look by the event's state: counting
 * down to the start, counting down to the end, or over. Without event data it stays merely bound.
 */
#include "game/events/active/ActiveEventButton.h"

#include "game/events/active/ActiveEventManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventButton)

void ActiveEventButton::SetButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress) {
    eventID = progress->eventId;
    Bind(eventID, progress);
    const ActiveEventData* about = progress->eventData;
    if (!about) return;
    if (about->logoImage) logo->picture = about->logoImage;
    if (about->IsEventHasbeenAnouced()) return HideBar(), CountDownTo(about->startDate);
    if (about->IsEventActive() && !progress->isEventOver) return CountDownTo(about->endDate);
    HideBar();
    // Set before SayAnew, which writes nothing until the event is over.
    isOver = true;
    SayAnew();
}

void ActiveEventButton::SayAnew() {
    if (isOver) timerText->text = MergeLocalization::GetTranslate("It's over");
}

void ActiveEventButton::OnButtonClick() { Tell(&ActiveEventManager::OnEventButton, eventID); }

}  // namespace com::brenk::merge_game
