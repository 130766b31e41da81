/*
 * Catches up on the points that one of the others made since the last look.
 */
#include "game/events/timed/leaderboard/LeaderBoardBotPlayer.h"

#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

void LeaderBoardBotPlayer::SetPlayerPoint(const Habit& habit, int pointsADay, const EventDates& dates) {
    const DateTime until = std::min(TimeManager::Now(), dates.endDate);
    const DateTime since = std::max({lastUpdateTime, dates.startDate, dates.eventAnnouncementDate});
    // Starts at midnight, so hours already counted come up again and the condition below drops
    // them. With 1000 points a day, 15 percent brings 150.
    for (DateTime day = since.Date(); day <= until; day = day.NextMidnight())
        for (const auto& [hour, least, most] : habit)
            if (const DateTime full = day + TimeSpan::Hours(hour); lastUpdateTime < full && full <= until)
                lastPoint += pointsADay * Random::Range(least, most) / 100;
    // A clock that was set back doesn't move this back, so no hour counts twice.
    lastUpdateTime = std::max(lastUpdateTime, until);
}

}  // namespace com::brenk::merge_game
