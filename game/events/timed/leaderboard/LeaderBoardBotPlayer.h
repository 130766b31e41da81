#pragma once

#include "game/events/timed/leaderboard/LeaderBoardData.h"

namespace com::brenk::merge_game {

// One of the others in a tournament, as it is saved. They play by the clock and never look at the player: each of their
// hours counts once, when it is full, however often the game is started.
struct LeaderBoardBotPlayer {
    int lastPoint = 0;
    DateTime lastUpdateTime;
    int boatNameId = 0;              // the number of its `LeaderBoardBotProfileConfig`
    bool isSeasonalPassBuy = false;  // has dressed up for the season

    // Counts the hours since the last look, or since midnight of the tournament's first day. Days before its
    // announcement don't count, so that a start which is mistyped as years ago puts nobody out of reach.
    void SetPlayerPoint(const Habit& habit, int pointsADay, const EventDates& dates);

    FIELDS(lastPoint, lastUpdateTime, boatNameId, isSeasonalPassBuy)
};

}  // namespace com::brenk::merge_game
