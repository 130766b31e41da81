#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

REGISTER(TutorialManager)

bool TutorialManager::IsTutorialRunning() const { return NotBuiltYet("TutorialManager::IsTutorialRunning"), false; }

bool TutorialManager::IsTutorialMyTutorialStepRuuning(int, int) const {
    return NotBuiltYet("TutorialManager::IsTutorialMyTutorialStepRuuning"), false;
}

bool TutorialManager::IsTutorialStepComplete(int tutorialId, int tutorialStepId) const {
    return isTutorialPlayed || OrderOf(tutorialId, tutorialStepId) <
                                   OrderOf(tutorialServerData.tutorialId, tutorialServerData.tutorialStep);
}

}  // namespace com::brenk::merge_game
