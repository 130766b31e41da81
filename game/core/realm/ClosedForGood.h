#pragma once

#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

inline Hook<bool(const std::string& board)> isClosedForGood;  // nobody gets there any more

}  // namespace com::brenk::merge_game
