#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Leads from another island home to the main one.
class HomeButton : public Component {
public:
    void GoHome();

    FIELDS_OF(Component)
    OPERATIONS(GoHome)
};

}  // namespace com::brenk::merge_game
