#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Counts a few things that the player does, for the cloud.
class PlayfabPlayerStatisticsManager : public Manager<PlayfabPlayerStatisticsManager> {
public:
    void AddPlayerState(const std::string& name, int value);

    FIELDS_OF(Manager<PlayfabPlayerStatisticsManager>)
};

}  // namespace com::brenk::merge_game
