#pragma once

#include "game/Game.h"
#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

inline Hook<std::vector<Button*>()> buttonsAroundBoard;  // whether they are shown or not

// How far something over the board has to move to be clear of the edges of the screen, of the buttons along the top and
// of those at the sides.
vec3 WayToFreeRoom(const Rect& panel);

}  // namespace com::brenk::merge_game
