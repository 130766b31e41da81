#pragma once

#include "game/board/cells/BaseCell.h"

namespace com::brenk::merge_game {

// How items of one kind are placed that are dropped in a way of their own: castles, dragons.
class BasePlacementRule : public Referable {
public:
    // Whether the picked item has room there.
    virtual bool Takes(const BaseCell& pickCell, const BaseCell* dropCell) const = 0;
    virtual std::vector<Ref<BaseItem>> PlaceItem(BaseCell& pickCell, BaseCell* dropCell) = 0;  // what it pushed out

    FIELDS()
};

}  // namespace com::brenk::merge_game
