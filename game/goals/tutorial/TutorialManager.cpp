#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

bool TutorialManager::IsTutorialRunning() const { return NotBuiltYet("TutorialManager::IsTutorialRunning"), false; }

}  // namespace com::brenk::merge_game
