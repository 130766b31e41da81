#pragma once

#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

class BaseItem;

// What it costs to finish at once what still takes some time: gems, or coins while a booster runs.
struct FinishPrice {
    Counted in = Counted::Gems;
    int amount = 0;  // 0: it's free

    static bool IsFree(TimeSpan left) { return left <= TimeSpan::Seconds(30); }
    static FinishPrice Of(TimeSpan left, bool canBeFree = true);
};

// Notes down that the player paid to have an item ready, `left` before its time.
void TellSpeedUp(const BaseItem& item, TimeSpan left, const std::string& label = "");

}  // namespace com::brenk::merge_game
