#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// How far the player has come in one tournament.
struct LeaderBoardRewardProgressData {
    int eventId = 0;
    FIELDS(eventId)
};

}  // namespace com::brenk::merge_game
