#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Answers a finger with a wobble and a soft sound. Stands beside a collider.
class Wobble : public Component, public PointerTarget {
public:
    std::string sound = "ItemPick";
    float strength = 1;

    void OnPress() override;

    FIELDS_OF(Component, sound, strength)
};

}  // namespace com::brenk::merge_game
