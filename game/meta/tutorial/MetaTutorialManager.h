#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Leads the player through the first steps on the second island.
class MetaTutorialManager : public SerializedManager<MetaTutorialManager> {
public:
    bool IsTutorialRunning() const;

    FIELDS_OF(SerializedManager<MetaTutorialManager>)
};

}  // namespace com::brenk::merge_game
