#include "game/events/active/ActiveEventButton.h"

#include "game/events/active/ActiveEventRewardProgressData.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventButton)

void ActiveEventButton::SetButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress) {
    eventID = progress->eventId;
}

}  // namespace com::brenk::merge_game
