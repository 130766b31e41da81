#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What opens a destination to a player whose level is still too low.
struct BaseSceneUnlockCondition {
    virtual ~BaseSceneUnlockCondition() = default;
    virtual bool IsSceneUnlock() const = 0;
    FIELDS()
};

// A destination that is always on the travel map. It is locked as long as the player's level is too low and the
// condition isn't met; without a condition it never is.
struct StaticGamePlayConfig {
    std::string eventName;  // terms
    std::string eventDescription;
    std::string sceneName;
    int unlockLevel = 0;  // counted from 0
    Picture popupBackGround;
    std::shared_ptr<BaseSceneUnlockCondition> baseSceneUnlockCondition;

    FIELDS(eventName, eventDescription, sceneName, unlockLevel, popupBackGround, baseSceneUnlockCondition)
};

}  // namespace com::brenk::merge_game
