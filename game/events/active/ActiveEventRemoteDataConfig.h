#pragma once

#include "game/events/active/ActiveEventRemoteAssetData.h"
#include "game/travel/StaticGamePlayConfig.h"

namespace com::brenk::merge_game {

// Where the player can travel to.
struct ActiveEventRemoteDataConfig {
    std::vector<StaticGamePlayConfig> staticGamePlays;
    std::vector<std::shared_ptr<ActiveEventRemoteAssetData>> activeEvents;
    FIELDS(staticGamePlays, activeEvents)
};

}  // namespace com::brenk::merge_game
