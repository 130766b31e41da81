#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// What is counted.
struct PlayerStatisticsNameConstant {
    static constexpr const char* BuildVersion = "BuildVersion";
    static constexpr const char* EnergyShopAdCount = "EnergyShopAdCount";
    static constexpr const char* EnergyShopCoinCount = "EnergyShopCoinCount";
    static constexpr const char* BuildCompleteGem = "BuildCompleteGem";
    static constexpr const char* IapPurchesCount = "IapPurchesCount";
};

struct PlayerStatisticsDataConfig {
    OrderedMap<std::string, int> data;
    FIELDS(data)
};

// Counts a few things that the player does, for the cloud.
class PlayfabPlayerStatisticsManager : public Manager<PlayfabPlayerStatisticsManager> {
public:
    void AddPlayerState(const std::string& name, int value);  // one more; a new name begins with the value
    void UpdatePlayerState();

    void OnStarted() override;

    FIELDS_OF(Manager<PlayfabPlayerStatisticsManager>)

private:
    static constexpr const char* PLAYERSTATISTICS_DATA = "PlayerStatisticsData";

    PlayerStatisticsDataConfig playerStatisticsDataConfig;
};

}  // namespace com::brenk::merge_game
