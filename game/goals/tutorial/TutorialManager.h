#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Leads a new player through the first steps.
class TutorialManager : public SerializedManager<TutorialManager> {
public:
    bool isTutorialPlayed = false;
    bool IsTutorialRunning() const;

    FIELDS_OF(SerializedManager<TutorialManager>)
};

}  // namespace com::brenk::merge_game
