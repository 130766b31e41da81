#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Places the dragons on the board.
class DragonItemHelper : public SerializedManager<DragonItemHelper> {
public:
    void InitAllDragons();

    FIELDS_OF(SerializedManager<DragonItemHelper>)
};

}  // namespace com::brenk::merge_game
