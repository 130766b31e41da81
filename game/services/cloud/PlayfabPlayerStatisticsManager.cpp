/*
 * Keeps named counters in memory, beginning with the text saved on the device, and hands the whole
 * set to the cloud at the start and after each count. Without a login, or with player statistics
 * switched off, nothing is sent, though the counting goes on. The counters are written to the
 * device in the answer to a send that went well, as they stand at that moment.
 */
#include "game/services/cloud/PlayfabPlayerStatisticsManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/services/cloud/PlayfabManager.h"
#include "game/services/gates/MaintenanceManager.h"

namespace com::brenk::merge_game {

REGISTER(PlayfabPlayerStatisticsManager)

using Name = PlayerStatisticsNameConstant;

void PlayfabPlayerStatisticsManager::OnStarted() {
    constexpr const char* kFirstTime = "IsFirstTimeStatisticsChange";
    auto& counted = playerStatisticsDataConfig.data;
    FromText(PlayerPrefbsHelper::GetString(PLAYERSTATISTICS_DATA, ""), playerStatisticsDataConfig);
    if (Settings::GetInt(kFirstTime) != 1) {
        // A name that the saved text brought along keeps its count; only absent ones begin at
        // zero.
        for (const char* name : {Name::EnergyShopAdCount, Name::EnergyShopCoinCount, Name::BuildCompleteGem})
            if (!counted.Has(name)) counted[name] = 0;
        Settings::SetInt(kFirstTime, 1);
    }
    counted[Name::BuildVersion] = Ask(&MaintenanceManager::GameVersion);
    UpdatePlayerState();
}

// The value matters only for a new name: two calls with 5 give 5, then 6.
void PlayfabPlayerStatisticsManager::AddPlayerState(const std::string& name, int value) {
    if (int* count = playerStatisticsDataConfig.data.Find(name))
        ++*count;
    else
        playerStatisticsDataConfig.data[name] = value;
    UpdatePlayerState();
}

void PlayfabPlayerStatisticsManager::UpdatePlayerState() {
    auto* cloud = PlayfabManager::Instance.Get();
    if (!cloud || !PlayfabManager::IsLoggedIn() || !cloud->RemoteConfig().isUsePlayerStatistic) return;
    const auto take = [this](const outside::Outcome& outcome) {
        if (!outcome) return Log(Text("UpdatePlayerStatistics Failed ", outcome.message));
        PlayerPrefbsHelper::SetString(PLAYERSTATISTICS_DATA, ToText(playerStatisticsDataConfig));
    };
    outside::Cloud::Get().SetStatistics(playerStatisticsDataConfig.data, {this, take});
}

}  // namespace com::brenk::merge_game
