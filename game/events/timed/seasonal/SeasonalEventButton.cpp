/*
 * Ties a button to one season by its id, which a click hands to the manager to open the road.
 */
#include "game/events/timed/seasonal/SeasonalEventButton.h"

#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventButton)

void SeasonalEventButton::SetButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress) {
    eventID = progress->eventId;
    // The id is already set by now, so a click works even without logo and countdown.
    if (!progress->eventData) return;
    logo->picture = progress->eventData->logoImage;
    CountDownTo(progress->eventData->endDate);
}

void SeasonalEventButton::OnEventButtonClick() { Tell(&SeasonalEventManager::ShowSeasonalEventRewardRoad, eventID); }

}  // namespace com::brenk::merge_game
