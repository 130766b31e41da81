#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A place as it is saved: {"x": 1, "y": 2, "z": 3}.
struct CustomVector3 {
    float x = 0, y = 0, z = 0;

    CustomVector3() = default;
    CustomVector3(vec3 from) : x(from.x), y(from.y), z(from.z) {}
    operator vec3() const { return {x, y, z}; }

    FIELDS(x, y, z)
};

}  // namespace com::brenk::merge_game
