#pragma once

#include "game/events/timed/TimedEvents.h"
#include "game/events/timed/leaderboard/LeaderBoardEvent.h"

namespace com::brenk::merge_game {

// The tournaments, and the floor on which the player is. One begins when the player is on the island.
class LeaderBoardManager : public TimedEvents<LeaderBoardManager, LeaderBoardEvent> {
public:
    using Tournaments = TimedEvents<LeaderBoardManager, LeaderBoardEvent>;

    void Init();  // once the board is there

    int CurrentLeauge() const;  // from 0, the lowest
    void SetLeauge(int leaugeNum);
    const LeaderBoardDataAsset* Data() const { return data.get(); }  // none: no tournaments for the player yet

    FIELDS_OF(Tournaments, unlockLevel)

private:
    void StartLearderBoardEvents(std::shared_ptr<LeaderBoardDataAsset> asset);
    EventSchedule ReadPlan(const LeaderBoardDataAsset& asset) const;

    int unlockLevel = 7;  // of the player, from 0
    std::shared_ptr<const LeaderBoardDataAsset> data;
};

}  // namespace com::brenk::merge_game
