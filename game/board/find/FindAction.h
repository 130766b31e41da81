#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseCell;

// Shows the player where something is: each kind looks for something else. Whoever offers such a search has a list of
// them, and the first that finds something ends it.
class FindAction : public Referable {
public:
    std::string why;  // a term that says why it shows the thing, where the player wouldn't guess

    virtual bool FindTask() = 0;  // whether it had something to show

    FIELDS(why)
};

using FindActions = std::vector<std::shared_ptr<FindAction>>;
bool Find(const FindActions& actions);
void ShowWay(const FindActions& actions);  // tells the player if nothing is found

// Shows this cell. None: there is nothing to show.
bool PointAt(BaseCell* cell);

void HintAtMerge();  // points at three alike

// Shows such an item, or else how to come by one: what has grown of this crop, or its seeds.
bool FindFood(int itemId, int cropId);
// Shows how to come by an item of this level: one that is to be built, or what makes one.
bool FindWayTo(int itemId, int level);
bool FindLandWith(int itemId);  // that only waits for its keys

}  // namespace com::brenk::merge_game
