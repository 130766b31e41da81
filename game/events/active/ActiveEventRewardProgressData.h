#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How far the player has come in one active event.
struct ActiveEventRewardProgressData {
    std::string eventId;
    bool isEventOver = false;  // nothing is left to be done there
    FIELDS(eventId, isEventOver)
};

}  // namespace com::brenk::merge_game
