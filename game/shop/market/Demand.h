#pragma once

#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

inline Hook<bool(int itemId)> isForFullCastle;  // one that has all its stars

// Whether the player has any use for one more. What is good for nothing any more is neither sold nor brought: things
// for a castle that has all its stars, pieces of an ornament that is complete, and juice that is in the book.
bool IsNeeded(int itemId, int level);

}  // namespace com::brenk::merge_game
