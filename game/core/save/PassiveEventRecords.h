#pragma once

#include "game/core/text/CustomVector3.h"

namespace com::brenk::merge_game {

enum class RewardRoadType { WithNone, WithSeasonal, WithMeta, WithSeasonalAndMeta };

// How far the player has come in one passive event.
struct EventRewardProgressData {
    int eventId = 0;
    bool isTicketBuy = false;
    int curruntPoint = 0;
    int curruntIndex = 0;
    std::vector<int> normalClaimIndex;
    std::vector<int> ticketClaimIndex;
    bool isFirstTimeStart = false;
    bool isEventOver = false;
    RewardRoadType rewardRoadType = RewardRoadType::WithNone;
    FIELDS(eventId, isTicketBuy, curruntPoint, curruntIndex, normalClaimIndex, ticketClaimIndex, isFirstTimeStart,
           isEventOver, rewardRoadType)
};

// A token of a passive event that lies on the board.
struct EventPointDataConfig {
    int point = 0;
    int eventID = 0;  // the record's key tells it
    CustomVector3 potision;
    FIELDS(point, potision)
};

}  // namespace com::brenk::merge_game
