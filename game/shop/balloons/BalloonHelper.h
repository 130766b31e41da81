#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The balloons that offer something over the board.
class BalloonHelper : public SerializedManager<BalloonHelper> {
public:
    void RemoveIAPBalloon(int areaId);
    int GetFirstLevelItem(int itemId) const;  // the lowest level that it sells; -1: none
    void AddBalloon(int itemId, int level);

    FIELDS_OF(SerializedManager<BalloonHelper>)
};

}  // namespace com::brenk::merge_game
