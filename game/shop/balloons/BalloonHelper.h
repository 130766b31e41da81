#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The balloons that offer something over the board.
class BalloonHelper : public SerializedManager<BalloonHelper> {
public:
    void RemoveIAPBalloon(int areaId);

    FIELDS_OF(SerializedManager<BalloonHelper>)
};

}  // namespace com::brenk::merge_game
