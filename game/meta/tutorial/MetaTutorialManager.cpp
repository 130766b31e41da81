/*
 * Answers false whenever somebody asks whether the tutorial on the second island runs.
 */
#include "game/meta/tutorial/MetaTutorialManager.h"

namespace com::brenk::merge_game {

bool MetaTutorialManager::IsTutorialRunning() const {
    return NotBuiltYet("MetaTutorialManager::IsTutorialRunning"), false;
}

}  // namespace com::brenk::merge_game
