#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Hands the player's touches to the board.
class InputManager : public Manager<InputManager> {
public:
    static inline bool StopInteraction = false;  // touches are ignored altogether

    FIELDS_OF(Manager<InputManager>)
};

}  // namespace com::brenk::merge_game
