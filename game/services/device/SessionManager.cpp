/*
 * Rewrites the minutes played in the saved prefs every sessionTimeSecond seconds, so that the last
 * value outlives the run and the next start can report it.
 */
#include "game/services/device/SessionManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/analytics/GameAnalyticsManager.h"
#include "game/services/remote/FirebaseManager.h"

namespace com::brenk::merge_game {

REGISTER(SessionManager)

Routine SessionManager::Measure() {
    while (!AnalyticsEventManager::Instance || !FirebaseManager::Instance || !GameAnalyticsManager::Instance)
        co_await NextFrame();
    // Has to come before the loop, whose first pass overwrites the last session's minutes with 0.
    TellOfLast();
    const DateTime startTime = TimeManager::Now();
    for (;;) {
        // Whole minutes, cut down: 119 seconds count as 1.
        const int minutes = int((TimeManager::Now() - startTime).TotalMinutes());
        PlayerPrefbsHelper::SetInt(LAST_SESSION_TIME, minutes);
        co_await RealSeconds(float(sessionTimeSecond));
    }
}

void SessionManager::TellOfLast() {
    // Without the key no session has been measured yet, so nothing is sent and the count stays.
    if (!PlayerPrefbsHelper::HasKey(LAST_SESSION_TIME)) return;
    const int count = PlayerPrefbsHelper::GetInt(SESSION_COUNT, 0) + 1;
    PlayerPrefbsHelper::SetInt(SESSION_COUNT, count);
    Tell(&AnalyticsEventManager::LogEvent_SessionInfo, count, PlayerPrefbsHelper::GetInt(LAST_SESSION_TIME, 0));
}

}  // namespace com::brenk::merge_game
