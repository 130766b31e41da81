#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Shows the player where something is.
class FindAction : public Referable {
public:
    virtual bool FindTask() = 0;  // whether it had something to show

    FIELDS()
};

}  // namespace com::brenk::merge_game
