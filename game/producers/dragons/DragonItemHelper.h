/*
 * Ties one item ID to its placing: Places answers for that ID alone, and PlaceItems passes on to
 * InitAllDragons, which does the work.
 */
#pragma once

#include "game/board/cells/ItemPlacer.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

// Places the dragons on the board.
class DragonItemHelper : public PlacingManager<DragonItemHelper> {
public:
    void InitAllDragons();

    bool Places(int itemId) const override { return itemId == ItemIDConstant::DragonItem; }
    void PlaceItems() override { InitAllDragons(); }

    FIELDS_OF(PlacingManager<DragonItemHelper>)
};

}  // namespace com::brenk::merge_game
