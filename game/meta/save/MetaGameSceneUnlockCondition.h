#pragma once

#include "game/core/scenes/StaticGamePlayConfig.h"

namespace com::brenk::merge_game {

// The second island is open to who has played there already, whatever the level on the first one.
struct MetaGameSceneUnlockCondition : BaseSceneUnlockCondition {
    bool IsSceneUnlock() const override;
    FIELDS()
};

}  // namespace com::brenk::merge_game
