#include "game/goals/characters/CharacterManager.h"

namespace com::brenk::merge_game {

bool CharacterManager::IsCharacterDiscovered(int) const {
    return NotBuiltYet("CharacterManager::IsCharacterDiscovered"), false;
}

int CharacterManager::GetCoinLevelAccordingToItemLevel(int, int) const {
    return NotBuiltYet("CharacterManager::GetCoinLevelAccordingToItemLevel"), 0;
}

}  // namespace com::brenk::merge_game
