#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What land is made of: its tiles, and what shows around them.
struct Ground {
    std::vector<Picture> tiles;  // in turns, like a chequerboard
    Color top;
    Color side;  // where the land falls to the shore
    FIELDS(tiles, top, side)
};

// Gives the cells of an area the look of its ground. Stands behind the area on its object.
class AreaGround : public Component {
public:
    std::shared_ptr<Ground> ground;

    void OnCreated() override;

    FIELDS_OF(Component, ground)
};

}  // namespace com::brenk::merge_game
