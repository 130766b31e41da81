#pragma once

#include "game/events/active/ActiveEventRemoteAssetData.h"
#include "game/travel/StaticGamePlayConfig.h"

namespace com::brenk::merge_game {

// Where the player can travel to.
struct ActiveEventRemoteDataConfig {
    std::vector<StaticGamePlayConfig> staticGamePlays;
    std::vector<std::shared_ptr<ActiveEventRemoteAssetData>> activeEvents;

    const ActiveEventRemoteAssetData* GetActiveEventRemoteAssetData(const std::string& sceneName) const {
        const auto event = std::ranges::find(activeEvents, sceneName, [](auto& one) { return one->sceneName; });
        return event == activeEvents.end() ? nullptr : event->get();
    }

    FIELDS(staticGamePlays, activeEvents)
};

}  // namespace com::brenk::merge_game
