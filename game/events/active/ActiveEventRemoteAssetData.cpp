#include "game/events/active/ActiveEventRemoteAssetData.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/services/content/AddressableManager.h"

namespace com::brenk::merge_game {

// --- Its time ---

bool ActiveEventData::IsEventHasbeenAnoucedSoon() const {
    const TimeSpan left = eventAnnouncementDate - TimeManager::Now();
    return TimeSpan() < left && left < TimeSpan::Minutes(45);
}

bool ActiveEventData::IsEventHasbeenAnouced() const {
    return eventAnnouncementDate <= TimeManager::Now() && !HasBegun();
}

bool ActiveEventData::HasBegun() const { return startDate <= TimeManager::Now(); }

bool ActiveEventData::IsEventEnded() const { return endDate <= TimeManager::Now(); }
bool ActiveEventData::IsDataEraseDateExist() const { return dataEraseDate <= TimeManager::Now(); }

// --- The event ---

void ActiveEventRemoteAssetData::Init(const ActiveEventFireBaseRemoteDataConfig& run) {
    dataSaveKey = run.dataSaveKey;
    activeEventData.eventAnnouncementDate = run.eventAnnouncementDate;
    activeEventData.startDate = run.startDate;
    activeEventData.endDate = run.endDate;
    activeEventData.dataEraseDate = run.dataEraseDate;
}

ActiveEventRewardProgressData ActiveEventRemoteAssetData::ProgressData() const {
    ActiveEventRewardProgressData progress;
    FromText(PlayerPrefbsHelper::GetString(RewardRoadSaveKey(), ""), progress);
    progress.eventId = dataSaveKey;
    progress.eventData = &activeEventData;
    progress.road = &activeEventData.eventRewardConfigs;
    return progress;
}

void ActiveEventRemoteAssetData::SaveRewardProgressData(const ActiveEventRewardProgressData& progress) const {
    PlayerPrefbsHelper::SetString(RewardRoadSaveKey(), ToText(progress));
}

bool ActiveEventRemoteAssetData::IsAddToCurrentEventData() const {
    constexpr int kLastHours = 6;
    const auto progress = ProgressData();
    const ActiveEventData& about = activeEventData;
    if (progress.isEventComplete) return false;
    if (about.IsEventHasbeenAnoucedSoon() || about.IsEventHasbeenAnouced()) return true;
    if (about.IsEventActive())
        return progress.isFirstTimeStart || about.endDate - TimeManager::Now() > TimeSpan::Hours(kLastHours);
    return about.IsEventEnded() && progress.isFirstTimeStart && !about.IsDataEraseDateExist();
}

std::vector<std::string> ActiveEventRemoteAssetData::GetBundleList() const {
    auto keys = AddressableManager::Instance->RemoteData().GetRemoteData(sceneName).GetRemoteAssetKey();
    keys.push_back(sceneName);
    return keys;
}

}  // namespace com::brenk::merge_game
