#pragma once

#include "game/core/managers/Hook.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

inline Hook<bool(const std::string& board)> isClosedForGood;  // nothing counts there any more

// Whether the last boat leaves the player's isle in minutes. Nobody pays for what it leaves behind.
inline bool IsIsleClosing() { return isClosedForGood(Realm::Here().SaveKey()); }

}  // namespace com::brenk::merge_game
