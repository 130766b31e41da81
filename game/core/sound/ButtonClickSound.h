#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Gives its button the common sound of a tap.
class ButtonClickSound : public Component {
public:
    void OnCreated() override;
    void PlayButtonClickSound();

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
