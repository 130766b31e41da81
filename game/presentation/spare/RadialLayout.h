#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What a ring of slots is made of.
class RadialLayout : public Component {
public:
    Template slotPrefab;
    float yPositionOffset = 240;
    int numOfSloat = 10;

    FIELDS_OF(Component, slotPrefab, yPositionOffset, numOfSloat)
};

}  // namespace com::brenk::merge_game
