#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What it costs to finish at once what still takes some time.
class ExtensionClass {
public:
    static int GetGemsCount(TimeSpan left);
    static bool IsFree(TimeSpan left) { return left <= TimeSpan::Seconds(30); }
};

}  // namespace com::brenk::merge_game
