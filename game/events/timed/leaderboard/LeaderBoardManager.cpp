#include "game/events/timed/leaderboard/LeaderBoardManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/goals/tutorial/TutorialManager.h"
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

// What was saved of tournaments that no plan names any more goes. Without a plan nobody knows.
void ForgetOthers(const EventSchedule& schedule) {
    constexpr const char* kNamed = "leaderBoardEventIds";
    std::vector<int> before, now;
    for (const auto& [type, event] : schedule) now.push_back(event.eventID);
    FromText(PlayerPrefbsHelper::GetString(kNamed, "[]"), before);
    if (now.empty() || now == before) return;
    for (int eventId : before)
        if (!Contains(now, eventId)) LeaderBoardEvent::Forget(eventId);
    PlayerPrefbsHelper::SetString(kNamed, ToText(now));
}

}  // namespace

void LeaderBoardManager::Init() {
    if (!TutorialManager::IsOver() || DataManager::Level().Value() < unlockLevel) return ListenToDeeds();
    AddressableManager::LoadAssetAsync<LeaderBoardDataAsset>("LeaderBoard",
                                                             {this, &LeaderBoardManager::StartLearderBoardEvents});
}

void LeaderBoardManager::StartLearderBoardEvents(std::shared_ptr<LeaderBoardDataAsset> asset) {
    if (asset) {
        data = asset;
        const EventSchedule schedule = ReadPlan(*asset);
        ForgetOthers(schedule);
        for (const TimedEventData& about : asset->leaderBoardEventData)
            if (const auto* when = schedule.Find(about.eventType); when && LeaderBoardEvent::Concerns(*when))
                Add(when->eventID).Init(asset, about, *when);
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

void LeaderBoardManager::SetLeauge(int leaugeNum) {
    DataManager::Instance->SaveLeaderBoardData(std::clamp(leaugeNum, 0, data->TotalLeauge()));
    OnChange();
}

}  // namespace com::brenk::merge_game
