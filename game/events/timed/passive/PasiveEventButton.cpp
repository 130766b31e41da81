/*
 * Ties a button to one star event by its ID, and looks the event up again at each tap instead of
 * keeping a pointer.
 */
#include "game/events/timed/passive/PasiveEventButton.h"

#include "game/events/timed/passive/PassiveEventManager.h"

namespace com::brenk::merge_game {

REGISTER(PasiveEventButton)

void PasiveEventButton::SetButton(const std::shared_ptr<EventRewardProgressData>& progress) {
    eventID = progress->eventId;
    Bind(Text(eventID), progress);
    const PassiveEvent* event = Ask(&PassiveEventManager::GetEvent, eventID);
    // The binding to the record stands even without an event; only logo and countdown are left
    // out.
    if (!event) return;
    logo->picture = event->About().logoImage;
    CountDownWith(event->Dates());
}

void PasiveEventButton::OnButtonClick() {
    if (auto* event = Ask(&PassiveEventManager::GetEvent, eventID)) event->OnButtonClick();
}

}  // namespace com::brenk::merge_game
