#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// From places on the ground to pixels of the window.
struct GroundView {
    explicit GroundView(const glm::mat4& toWindow)
        : x(toWindow[0]), y(toWindow[1]), z(toWindow[2]), origin(toWindow[3]), pixel(1 / glm::length(y)) {}

    vec2 operator()(vec2 place, float height) const { return origin + x * place.x + y * height + z * place.y; }

    vec2 x, y, z, origin;
    float pixel;  // its size in the world
};

}  // namespace com::brenk::merge_game
