#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What a destination asks for beside the player's level.
struct BaseSceneUnlockCondition {
    virtual ~BaseSceneUnlockCondition() = default;
    virtual bool IsSceneUnlock() const = 0;
    FIELDS()
};

// A destination that is always on the travel map.
struct StaticGamePlayConfig {
    std::string eventName;  // terms
    std::string eventDescription;
    std::string sceneName;
    int unlockLevel = 0;  // counted from 0; holds together with the condition, and not without one
    Picture popupBackGround;
    std::shared_ptr<BaseSceneUnlockCondition> baseSceneUnlockCondition;

    FIELDS(eventName, eventDescription, sceneName, unlockLevel, popupBackGround, baseSceneUnlockCondition)
};

}  // namespace com::brenk::merge_game
