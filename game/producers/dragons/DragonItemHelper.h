#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Places the dragons on the board.
class DragonItemHelper : public Manager<DragonItemHelper> {
public:
    void InitAllDragons();

    FIELDS_OF(Manager<DragonItemHelper>)
};

}  // namespace com::brenk::merge_game
