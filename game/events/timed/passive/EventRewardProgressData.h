#pragma once

#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

// How far the player has come in one star event.
class EventRewardProgressData : public RoadProgress {
public:
    int eventId = 0;
    RewardRoadType rewardRoadType = RewardRoadType::WithNone;

    FIELDS(eventId, isTicketBuy, curruntPoint, curruntIndex, normalClaimIndex, ticketClaimIndex, isFirstTimeStart,
           isEventOver, rewardRoadType)
};

}  // namespace com::brenk::merge_game
