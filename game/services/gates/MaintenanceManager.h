#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// When the services are being worked on.
struct MaintenanceBreakConfig {
    std::string message;
    DateTime startDate, endDate;
    FIELDS(message, startDate, endDate)
};

// Which versions of the game may still be played, and what the others are told.
struct ForceUpdateConfig {
    std::string androidURL, iosURL;
    std::vector<int> androidVersion, iosVersion;
    std::string title, message, buttonText;
    FIELDS(androidURL, iosURL, androidVersion, iosVersion, title, message, buttonText)
};

// Lets nobody in while the services are being worked on, nor with a game that is too old for them.
class MaintenanceManager : public Manager<MaintenanceManager> {
public:
    int GameVersion() const { return gameVersion; }

    void OnCreated() override;

    FIELDS_OF(Manager<MaintenanceManager>, gameVersion, maintenanceBreakConfig, forceUpdateConfig)

private:
    // Each tells whether the game has to wait, and says why.
    bool CheckForMaintenanceBreak();
    bool CheckForForceUpdate();

    int gameVersion = 0;
    MaintenanceBreakConfig maintenanceBreakConfig;
    ForceUpdateConfig forceUpdateConfig;
};

}  // namespace com::brenk::merge_game
