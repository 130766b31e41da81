#include "game/events/timed/leaderboard/LeaderBoardBotPlayer.h"
#include "tests/game/GameTestParts.h"

using namespace com::brenk::merge_game;

namespace {

class TournamentTest : public GameTest {};

// Somebody who makes 10 points at nine, at two and at eight, from June 1 to 6; looked at some times, by day and hour. A
// start that the plan has a year too early changes nothing.
TEST_F(TournamentTest, EachFullHourOfTheOthersCountsOnce) {
    const Habit habit{{9, 10, 10}, {14, 10, 10}, {20, 10, 10}};
    EventDates dates;
    dates.eventAnnouncementDate = {2026, 6, 1, 17, 45};
    dates.endDate = {2026, 6, 6, 18};
    const struct {
        std::vector<DateTime> looks;
        int points;
    } kAll[] = {
        {{{2026, 6, 1, 18, 30}}, 20},  // the first day counts from midnight on
        {{{2026, 6, 1, 20, 0}, {2026, 6, 1, 20, 1}, {2026, 6, 1, 20, 59}}, 30},
        {{{2026, 6, 1, 21}, {2026, 6, 2, 10}}, 40},
        {{{2026, 6, 3, 8}}, 60},
        {{{2026, 6, 6, 12}, {2026, 6, 8, 8}, {2026, 6, 9, 21}}, 170},  // none after the end
        {{{2026, 6, 8, 8}}, 170},
        {{{2026, 6, 3, 10}, {2026, 6, 2, 10}, {2026, 6, 3, 11}}, 70},  // a clock that was set back
    };
    for (const int startYear : {2026, 2025})
        for (const auto& [looks, points] : kAll) {
            dates.startDate = {startYear, 6, 1, 18};
            LeaderBoardBotPlayer player;
            for (const DateTime look : looks) {
                Clock::UseFakeWallClock(look);
                player.SetPlayerPoint(habit, 100, dates);
            }
            EXPECT_EQ(player.lastPoint, points) << startYear << " " << looks.front().ToText();
        }
}

}  // namespace
