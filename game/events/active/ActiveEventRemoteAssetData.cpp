#include "game/events/active/ActiveEventRemoteAssetData.h"

#include <map>

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/content/AddressableManager.h"

namespace com::brenk::merge_game {

void ActiveEventRemoteAssetData::Init(const ActiveEventFireBaseRemoteDataConfig& run) {
    dataSaveKey = run.dataSaveKey;
    static_cast<EventDates&>(activeEventData) = run;
}

// --- What is remembered of a run ---

ActiveEventRewardProgressData ActiveEventRemoteAssetData::SavedProgress(const std::string& run) const {
    ActiveEventRewardProgressData progress;
    FromText(PlayerPrefbsHelper::GetString(Text(run, kRoad), ""), progress);
    progress.eventId = run;
    progress.eventData = &activeEventData;
    progress.road = &activeEventData.eventRewardConfigs;
    return progress;
}

ActiveEventRewardProgressData ActiveEventRemoteAssetData::ProgressData() const {
    auto progress = SavedProgress(dataSaveKey);
    progress.isEventOver = progress.IsOver(activeEventData);
    progress.isEventComplete &= progress.isEventOver;
    return progress;
}

void ActiveEventRemoteAssetData::SaveRewardProgressData(const ActiveEventRewardProgressData& progress) const {
    PlayerPrefbsHelper::SetString(Text(progress.eventId, kRoad), ToText(progress));
}

// Who has been there gets there until its end; afterwards who has reached a step, or has bought the golden ticket.
bool ActiveEventRemoteAssetData::IsAddToCurrentEventData() const {
    const auto progress = ProgressData();
    const bool hasJoined = progress.isFirstTimeStart || progress.isTicketBuy;
    return !progress.isEventComplete &&
           activeEventData.Concerns(hasJoined || (activeEventData.IsEventActive() && WasVisited()));
}

bool ActiveEventRemoteAssetData::WasVisited() const { return !PlayerPrefbsHelper::GetString(dataSaveKey, "").empty(); }

std::vector<std::string> ActiveEventRemoteAssetData::GetBundleList() const {
    auto keys = AddressableManager::Instance->RemoteData().GetRemoteData(sceneName).GetRemoteAssetKey();
    keys.push_back(sceneName);
    return keys;
}

// --- Those before ---

std::string ActiveEventRemoteAssetData::Name() const {
    return dataSaveKey.substr(0, dataSaveKey.find_last_not_of("0123456789") + 1);
}

int ActiveEventRemoteAssetData::RunBefore(const std::string& key) const {
    const std::string name = Name();
    const int run = key.starts_with(name) ? std::atoi(key.c_str() + name.size()) : 0;
    return 0 < run && run < std::atoi(dataSaveKey.c_str() + name.size()) ? run : 0;
}

// The last two are remembered: to a clock that is ahead for a while, one that still runs looks old, too. No more, as a
// whole board is in each, and all are in every save that goes to the cloud.
void ActiveEventRemoteAssetData::CloseRunsBefore() const {
    constexpr size_t kLast = 2;
    std::map<int, std::vector<std::string>> runs;  // the keys of each
    for (const std::string& key : Settings::Keys())
        if (const int run = RunBefore(key)) runs[run].push_back(key);

    Rewards left;
    for (const auto& [run, keys] : runs) {
        auto progress = SavedProgress(Text(Name(), run));
        if (!progress.IsRewardRemainClaim()) continue;
        Append(left, progress.TakeRewards());
        SaveRewardProgressData(progress);
    }
    Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, left, true);

    for (; runs.size() > kLast; runs.erase(runs.begin()))
        for (const std::string& key : runs.begin()->second) PlayerPrefbsHelper::DeleteKey(key);
}

}  // namespace com::brenk::merge_game
