#pragma once

#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

inline Hook<bool(const std::string& board)> isClosedForGood;  // nothing counts there any more

// Whether the last boat leaves the player's isle in minutes. Nobody pays for what it leaves behind.
bool IsIsleClosing();

// The same for who is about to pay. Then it tells him so.
bool IsTooLateToPay();

}  // namespace com::brenk::merge_game
