#pragma once

#include "game/events/timed/leaderboard/LeaderBoardData.h"

namespace com::brenk::merge_game {

// One of the others in a tournament, as it is saved. They play by the clock and never look at the player: each of their
// hours counts once, when it is full, however often the game is started.
struct LeaderBoardBotPlayer {
    int lastPoint = 0;
    DateTime lastUpdateTime;
    int boatNameId = 0;              // as whom
    bool isSeasonalPassBuy = false;  // has dressed up for the season

    // The hours since the last look, or since midnight of the tournament's first day. None before it was told of, so a
    // start that is mistyped as years ago makes nobody unreachable.
    void SetPlayerPoint(const Habit& habit, int pointsADay, const EventDates& dates);

    FIELDS(lastPoint, lastUpdateTime, boatNameId, isSeasonalPassBuy)
};

}  // namespace com::brenk::merge_game
