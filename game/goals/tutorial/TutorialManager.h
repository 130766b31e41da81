#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Leads a new player through the first steps.
class TutorialManager : public SerializedManager<TutorialManager> {
public:
    // Whether everything is open to the player: the tutorial was played, or there is none.
    static bool IsOver() { return !Instance || Instance->isTutorialPlayed; }

    // Whether the main scene needn't wait for it any longer.
    static bool IsReady() { return true; }

    bool isTutorialPlayed = false;
    bool IsTutorialRunning() const;

    FIELDS_OF(SerializedManager<TutorialManager>)
};

}  // namespace com::brenk::merge_game
