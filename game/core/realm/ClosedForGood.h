#pragma once

#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

inline Hook<bool(const std::string& board)> isClosedForGood;  // nothing counts there any more

// Whether the player is on the isle of an event that is over. The last boat leaves within minutes, and nobody is to pay
// for what stays behind.
bool IsIsleClosing();

// The same, asked before the player pays: if so, it also tells him.
bool IsTooLateToPay();

}  // namespace com::brenk::merge_game
