#pragma once

#include "game/core/scenes/StaticGamePlayConfig.h"
#include "game/events/active/ActiveEventRemoteAssetData.h"

namespace com::brenk::merge_game {

// Where the player can travel to.
struct ActiveEventRemoteDataConfig {
    bool isEventStart = true;  // events take place
    std::vector<StaticGamePlayConfig> staticGamePlays;
    std::vector<std::shared_ptr<ActiveEventRemoteAssetData>> activeEvents;

    void Init();  // reads the plan of the events anew: when each has its next run
    std::shared_ptr<ActiveEventRemoteAssetData> GetActiveEventRemoteAssetData(const std::string& sceneName) const;

    // By what a place goes on being known while the chapters of its event take turns: the scene of the first one.
    std::string PlaceOf(const std::string& sceneName) const;

    FIELDS(isEventStart, staticGamePlays, activeEvents)
};

}  // namespace com::brenk::merge_game
