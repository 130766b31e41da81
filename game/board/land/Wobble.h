#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Answers a tap with a wobble and a soft sound. Stands beside a collider.
class Wobble : public Component, public TapTarget {
public:
    std::string sound = "ItemPick";
    float strength = 1;
    Callback tapped;  // somebody else wants to know

    void OnTap() override;

    FIELDS_OF(Component, sound, strength)
};

}  // namespace com::brenk::merge_game
