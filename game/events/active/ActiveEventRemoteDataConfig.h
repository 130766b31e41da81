#pragma once

#include "game/core/travel/StaticGamePlayConfig.h"

namespace com::brenk::merge_game {

// Where the player can travel to.
struct ActiveEventRemoteDataConfig {
    std::vector<StaticGamePlayConfig> staticGamePlays;
    FIELDS(staticGamePlays)
};

}  // namespace com::brenk::merge_game
