#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Marks a button around the island as one that opens a view. Where the scene has no such view, the button is gone.
class HudButton : public Component {
public:
    void OnCreated() override;

    FIELDS_OF(Component, view)

private:
    std::string view;  // its class
};

}  // namespace com::brenk::merge_game
