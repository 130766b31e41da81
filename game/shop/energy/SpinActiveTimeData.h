#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Hours of the day between which the wheel may be spun.
struct SpinActiveTimeData {
    int startTime = 0;
    int endTime = 0;

    bool IsTimeInSlot(DateTime time) const { return startTime < time.Hour() && time.Hour() < endTime; }

    FIELDS(startTime, endTime)
};

}  // namespace com::brenk::merge_game
