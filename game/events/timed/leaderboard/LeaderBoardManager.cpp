/*
 * Loads the tournament data for players who are far enough, makes a schedule from the asset's
 * calendar or the remote plan, and starts the events from it. Until the load succeeds `data` is
 * null, which tells the banner to hide. With or without tournaments, Init leads to ListenToDeeds.
 */
#include "game/events/timed/leaderboard/LeaderBoardManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/Lessons.h"
#include "game/services/content/AddressableManager.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardManager)

namespace {

// An entry of the plan that comes from afar, as it is written there.
struct LeaderBoardFireBaseRemoteDataConfig : EventDates {
    int dataSaveKey = 0;
    FIELDS_OF(EventDates, dataSaveKey)
};

// Of tournaments only a list tells which ones were saved.
void ForgetTournaments(const EventSchedule& schedule) {
    constexpr const char* kNamed = "leaderBoardEventIds";
    std::vector<int> before;
    FromText(PlayerPrefbsHelper::GetString(kNamed, "[]"), before);
    // The loop goes by `before` and erases from `now`: with [3, 5] saved, 3 gone, and 5 and 6
    // scheduled, [5, 6] is written.
    std::vector<int> now = before;
    for (int eventId : GoneOf(before, schedule)) {
        LeaderBoardEvent::Forget(eventId);
        std::erase(now, eventId);
    }
    for (const auto& [type, event] : schedule) AddOnce(now, event.eventID);
    if (now != before) PlayerPrefbsHelper::SetString(kNamed, ToText(now));
}

}  // namespace

void LeaderBoardManager::Init() {
    // On this way `data` stays null, yet deeds are still listened to.
    if (isInLesson() || DataManager::Level().Value() < unlockLevel) return ListenToDeeds();
    AddressableManager::LoadAssetAsync<LeaderBoardDataAsset>("LeaderBoard",
                                                             {this, &LeaderBoardManager::StartLearderBoardEvents});
}

void LeaderBoardManager::StartLearderBoardEvents(std::shared_ptr<LeaderBoardDataAsset> asset) {
    if (asset) {
        // Set before OnChange, because those it notifies, such as the banner, read Data().
        data = asset;
        const EventSchedule schedule = ReadPlan(*asset);
        ForgetTournaments(schedule);
        TakeUp(asset, asset->leaderBoardEventData, schedule);
        OnChange();
    }
    ListenToDeeds();
}

EventSchedule LeaderBoardManager::ReadPlan(const LeaderBoardDataAsset& asset) const {
    const auto config = FirebaseRemoteConfig::GetRemoteData("LeaderboardEventManageConfig", EventManageConfig());
    if (!config.isRemoteCalendarActive) return ScheduleOf(asset.leaderboardEventCalendarSO, config);
    using Plan = OrderedMap<TimedEventType, LeaderBoardFireBaseRemoteDataConfig>;
    EventSchedule schedule;
    for (const auto& [type, entry] : FirebaseRemoteConfig::GetRemoteData("LeaderBoardEvent", Plan()))
        schedule[type] = {entry, entry.dataSaveKey};
    return schedule;
}

// --- Floors ---

int LeaderBoardManager::CurrentLeauge() const { return DataManager::Instance->GetLeaderBoardData(); }

// Needs loaded data. TotalLeauge() is the index of the highest floor, not a count: if it is 4, a 5
// is saved as 4 and a -1 as 0.
void LeaderBoardManager::SetLeauge(int leaugeNum) {
    DataManager::Instance->SaveLeaderBoardData(std::clamp(leaugeNum, 0, data->TotalLeauge()));
    OnChange();
}

}  // namespace com::brenk::merge_game
