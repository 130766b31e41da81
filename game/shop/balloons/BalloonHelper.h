#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The balloons that offer something over the board.
class BalloonHelper : public Manager<BalloonHelper> {
public:
    void RemoveIAPBalloon(int areaId);
    int GetFirstLevelItem(int itemId) const;  // the lowest level that it sells; -1: none
    void AddBalloon(int itemId, int level);

    FIELDS_OF(Manager<BalloonHelper>)
};

}  // namespace com::brenk::merge_game
