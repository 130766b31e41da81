#pragma once

#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

struct ActiveEventData;

// How far the player has come in one run of a live event.
class ActiveEventRewardProgressData : public RoadProgress {
public:
    std::string eventId;           // that run
    bool isEventComplete = false;  // the last boat is leaving, or has left
    DateTime endDate;              // of that run
    std::string chapter;           // in which it was begun: a scene

    const ActiveEventData* eventData = nullptr;  // never saved

    bool HasJoined() const { return isFirstTimeStart || isTicketBuy; }

    FIELDS(eventId, isTicketBuy, curruntPoint, curruntIndex, normalClaimIndex, ticketClaimIndex, isFirstTimeStart,
           isEventOver, isEventComplete, endDate, chapter)
};

}  // namespace com::brenk::merge_game
