#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The characters who live on the island, and what they ask for.
class CharacterManager : public SerializedManager<CharacterManager> {
public:
    bool IsCharacterDiscovered(int level) const;
    int GetCoinLevelAccordingToItemLevel(int itemId, int itemLevel) const;

    FIELDS_OF(SerializedManager<CharacterManager>)
};

}  // namespace com::brenk::merge_game
