#include "game/events/timed/passive/PasiveEventButton.h"

#include "game/events/timed/passive/EventRewardProgressData.h"

namespace com::brenk::merge_game {

REGISTER(PasiveEventButton)

void PasiveEventButton::SetButton(const std::shared_ptr<EventRewardProgressData>& progress) {
    eventID = progress->eventId;
}

void PasiveEventButton::AddPointToButton() { NotBuiltYet("PasiveEventButton::AddPointToButton"); }

}  // namespace com::brenk::merge_game
