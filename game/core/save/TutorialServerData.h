#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Where the player stands in the tutorial.
struct TutorialServerData {
    int tutorialId = 0;
    int tutorialStep = 0;
    bool isTutorialPlayed = false;
    int tutorialVersion = 0;
    FIELDS(tutorialId, tutorialStep, isTutorialPlayed, tutorialVersion)
};

}  // namespace com::brenk::merge_game
