#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A number from 0 to 1 that looks like chance but is always the same at the same place, so that a land keeps its face.
// Each `what` gives another one.
inline float Scatter(vec3 place, int what) {
    uint32_t mixed = uint32_t(std::lround(place.x * 16)) * 73856093u ^ uint32_t(std::lround(place.z * 16)) * 19349663u ^
                     uint32_t(what) * 83492791u;
    for (int i = 0; i < 2; ++i) mixed = (mixed ^ mixed >> 15) * 0x2c1b3c6du;
    return float((mixed ^ mixed >> 16) & 0xffff) / 65535;
}

}  // namespace com::brenk::merge_game
