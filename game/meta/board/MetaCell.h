#pragma once

#include "game/board/cells/Cell.h"

namespace com::brenk::merge_game {

// A cell of the second island. One that is shut is grey, whoever sleeps there is seen, and only a key frees it.
class MetaCell : public Cell {
public:
    int GetHealPriority() const override { return priority; }
    using Cell::HealCell;
    void HealCell() override;
    void UnlockCell() override;

    FIELDS_OF(Cell, priority)

protected:
    void BroadcastCellMessageForUnlock() override {}

private:
    int priority = -1;  // keys free the lowest one first
};

}  // namespace com::brenk::merge_game
