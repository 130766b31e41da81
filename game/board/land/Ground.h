#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What an area is made of: its tiles, and the land that shows around them.
struct Ground {
    std::vector<Picture> tiles;  // in turns, like a chequerboard
    Color top;
    Color side;  // where the land falls to the shore
    FIELDS(tiles, top, side)
};

}  // namespace com::brenk::merge_game
