#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseCell;

// Shows the player where something is: each kind looks for something else. Those who offer it have a list, and the
// first that finds something has done it.
class FindAction : public Referable {
public:
    virtual bool FindTask() = 0;  // whether it had something to show

    FIELDS()
};

using FindActions = std::vector<std::shared_ptr<FindAction>>;
bool Find(const FindActions& actions);
void ShowWay(const FindActions& actions);  // who finds nothing is told so

// For who looks himself. None: there is nothing to show.
bool PointAt(BaseCell* cell);

// The same for something of these chains, the first before the others.
bool FindOnBoard(const std::vector<int>& itemIds);
bool FindLandWith(int itemId);  // under clouds

}  // namespace com::brenk::merge_game
