#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Tells something in a window when its button is pressed.
class InfoButton : public Component {
public:
    std::string title;  // terms
    std::string message;

    void OnPressed();

    FIELDS_OF(Component, title, message)
    OPERATIONS(OnPressed)
};

}  // namespace com::brenk::merge_game
