#include "game/events/timed/seasonal/SeasonalEventButton.h"

#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventButton)

void SeasonalEventButton::SetButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress) {
    eventID = progress->eventId;
}

}  // namespace com::brenk::merge_game
