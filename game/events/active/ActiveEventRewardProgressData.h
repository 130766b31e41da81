#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How far the player has come in one active event.
struct ActiveEventRewardProgressData {
    std::string eventId;
    FIELDS(eventId)
};

}  // namespace com::brenk::merge_game
