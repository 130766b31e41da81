#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Knows the events with a scene of their own, and takes the player from scene to scene.
class ActiveEventHelper : public Manager<ActiveEventHelper> {
public:
    bool IsActiveSceneAvailable(const std::string& sceneName) const;

    FIELDS_OF(Manager<ActiveEventHelper>)
};

}  // namespace com::brenk::merge_game
