#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseCell;
class BaseItem;

// Something beside the board into which items can be dropped, as a bag.
class DropPlace : public Component {
public:
    virtual bool LetsPick(const BaseItem& item) const = 0;  // whether it can be touched on the board just now

    // Asked each frame while an item is dragged: whether the finger is here. Then the item is shown here, and not on
    // the board.
    virtual bool TakesOver(const BaseItem& item) = 0;
    virtual void GiveBack() = 0;               // to the board
    virtual bool Swallow(BaseCell& from) = 0;  // it was dropped here; false: it was given back

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
