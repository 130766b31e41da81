#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What is remembered of one seasonal event.
struct SeasonalEventSaveDataConfig {
    bool isPassBuy = false;
    FIELDS(isPassBuy)
};

}  // namespace com::brenk::merge_game
