#include "game/events/active/ActiveEventRemoteAssetData.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/services/content/AddressableManager.h"

namespace com::brenk::merge_game {

bool ActiveEventData::IsEventHasbeenAnouced() const {
    const DateTime now = TimeManager::Now();
    return eventAnnouncementDate <= now && now < startDate;
}

bool ActiveEventData::IsEventActive() const {
    const DateTime now = TimeManager::Now();
    return startDate < now && now < endDate;
}

bool ActiveEventData::IsEventEnded() const { return endDate < TimeManager::Now(); }

ActiveEventRewardProgressData ActiveEventRemoteAssetData::ProgressData() const {
    ActiveEventRewardProgressData progress;
    progress.eventId = dataSaveKey;
    const std::string key = dataSaveKey + "_rewardRoadData";
    if (PlayerPrefbsHelper::HasKey(key)) FromText(PlayerPrefbsHelper::GetString(key, ""), progress);
    return progress;
}

std::vector<std::string> ActiveEventRemoteAssetData::GetBundleList() const {
    auto keys = AddressableManager::Instance->RemoteData().GetRemoteData(sceneName).GetRemoteAssetKey();
    keys.push_back(sceneName);
    return keys;
}

}  // namespace com::brenk::merge_game
