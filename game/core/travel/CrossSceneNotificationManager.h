#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Remembers for each scene when something waits there: full energy, a free chest, a spin.
class CrossSceneNotificationManager : public SerializedManager<CrossSceneNotificationManager> {
public:
    void SaveEnergyFullTime(DateTime time);
    bool IsChestAvailable(const std::string& sceneName) const;

    FIELDS_OF(SerializedManager<CrossSceneNotificationManager>)
};

}  // namespace com::brenk::merge_game
