#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Trails the finger that drags it.
class Shovel : public Component {
public:
    void SyncPosition(vec3 target);  // each frame

    FIELDS_OF(Component, positionOffSet)

private:
    vec3 positionOffSet{0};
};

}  // namespace com::brenk::merge_game
