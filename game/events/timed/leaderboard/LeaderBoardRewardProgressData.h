#pragma once

#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

// How far the player has come in one tournament, and the others.
class LeaderBoardRewardProgressData : public RoadProgress {
public:
    int eventId = 0;
    int curruntRewardIndex = 0;           // of the step that comes next
    int curruntLeaderBoardRankIndex = 0;  // the player's place, from 0
    int leauge = 0;                       // the floor on which it is played, whatever happens to the player meanwhile
    bool isLeaugeRewardGiven = false;     // it is over, and all was handed out
    bool isEventStartForGAEvent = false;
    OrderedMap<int, std::string> leaderBoardPlayerData;  // each of the others; none until it has begun for the player
    RewardRoadType rewardRoadType = RewardRoadType::WithNone;

    FIELDS(eventId, curruntPoint, curruntRewardIndex, curruntLeaderBoardRankIndex, normalClaimIndex, isFirstTimeStart,
           isLeaugeRewardGiven, isEventStartForGAEvent, leaderBoardPlayerData, rewardRoadType, leauge)
};

}  // namespace com::brenk::merge_game
