#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Where the player stands in the tutorial.
struct TutorialServerData {
    int tutorialId = 0;
    int tutorialStep = 0;
    bool isTutorialPlayed = false;
    int tutorialVersion = 0;

    // `Saved` reads what has reached the store; `Save` writes as all progress is written. Each island has names of its
    // own there: "TutorialID", "MetaTutorialID".
    static TutorialServerData Saved(const std::string& island = "");
    void Save(const std::string& island = "") const;
    static void Forget(const std::string& island = "");

    FIELDS(tutorialId, tutorialStep, isTutorialPlayed, tutorialVersion)
};

}  // namespace com::brenk::merge_game
