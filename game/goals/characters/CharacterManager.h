#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The heroes who live on the island.
class CharacterManager : public SerializedManager<CharacterManager> {
public:
    bool IsCharacterDiscovered(int level) const;                            // whether that hero is on the board
    int GetCoinLevelAccordingToItemLevel(int itemId, int itemLevel) const;  // for what is no longer needed

    FIELDS_OF(SerializedManager<CharacterManager>)
};

}  // namespace com::brenk::merge_game
