#pragma once

#include "game/board/cells/Cell.h"

namespace com::brenk::merge_game {

// A cell of a live event's isle. While it is blocked it stays empty, unless `canShowItem` is set.
class EventCell : public Cell {
public:
    void LoadData(bool canDefaultCastleUnlock) override {
        if (!IsBlock() || canShowItem) Cell::LoadData(canDefaultCastleUnlock);
    }

    FIELDS_OF(Cell)
};

}  // namespace com::brenk::merge_game
