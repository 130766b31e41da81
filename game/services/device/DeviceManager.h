#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Knows this device, and whether it is one of the developers'.
class DeviceManager : public Manager<DeviceManager> {
public:
    // By which the game speaks of this device: the beginning of its id. The whole id opens the player's account, and
    // only the login asks for it.
    static std::string GetDeviceID();
    bool IsDeveloper() const;
    bool IsInit() const { return isInit; }

    void OnCreated() override;

    FIELDS_OF(Manager<DeviceManager>, tergetFPS, deviceIds, isLogEnable)

private:
    Routine LearnDevelopers();

    int tergetFPS = 60;
    std::vector<std::string> deviceIds;  // of the developers
    bool isLogEnable = false;
    bool isInit = false;
};

}  // namespace com::brenk::merge_game
