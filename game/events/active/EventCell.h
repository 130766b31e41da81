#pragma once

#include "game/board/cells/Cell.h"

namespace com::brenk::merge_game {

// A cell of a live event's isle. What sleeps there is there from the start only where `canShowItem` says so.
class EventCell : public Cell {
public:
    void LoadData(bool canDefaultCastleUnlock) override {
        if (!IsBlock() || canShowItem) Cell::LoadData(canDefaultCastleUnlock);
    }

    FIELDS_OF(Cell)
};

}  // namespace com::brenk::merge_game
