#pragma once

#include "game/core/time/Countdown.h"
#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

struct ActiveEventData;

// How far the player has come in one run of a live event.
class ActiveEventRewardProgressData : public RoadProgress {
public:
    std::string eventId;           // that run
    bool isEventComplete = false;  // the last boat is leaving, or has left
    Countdown lastBoat;            // until it leaves
    DateTime endDate;              // of that run
    std::string chapter;           // in which it was begun: a scene

    const ActiveEventData* eventData = nullptr;  // never saved

    bool HasJoined() const { return isFirstTimeStart || isTicketBuy; }
    bool IsLastBoatWaiting() const { return isEventComplete && !lastBoat.IsOver(); }

    FIELDS(eventId, isTicketBuy, curruntPoint, curruntIndex, normalClaimIndex, ticketClaimIndex, isFirstTimeStart,
           isEventOver, isEventComplete, lastBoat, endDate, chapter)
};

}  // namespace com::brenk::merge_game
