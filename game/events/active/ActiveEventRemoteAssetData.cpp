#include "game/events/active/ActiveEventRemoteAssetData.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/content/AddressableManager.h"

namespace com::brenk::merge_game {

void ActiveEventRemoteAssetData::Init(const ActiveEventFireBaseRemoteDataConfig& run) {
    dataSaveKey = run.dataSaveKey;
    static_cast<EventDates&>(activeEventData) = run;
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
    const auto progress = ProgressData();
    return !progress.isEventComplete && activeEventData.Concerns(progress.isFirstTimeStart);
}

std::vector<std::string> ActiveEventRemoteAssetData::GetBundleList() const {
    auto keys = AddressableManager::Instance->RemoteData().GetRemoteData(sceneName).GetRemoteAssetKey();
    keys.push_back(sceneName);
    return keys;
}

}  // namespace com::brenk::merge_game
