#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How far something over the board has to move to be clear of the edges of the screen, of the buttons along the top and
// of those at the sides.
vec3 WayToFreeRoom(const Rect& panel);

// Whether a button or a text that floats up covers something over the board, which reaches so far around its middle.
bool IsCovered(vec3 middle, float reach);

}  // namespace com::brenk::merge_game
