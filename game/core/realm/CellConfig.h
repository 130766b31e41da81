#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What a thing saves about itself; what it holds is its own affair.
using FieldMap = OrderedMap<std::string, Json>;

// The saved state of one cell.
struct CellConfig {
    bool isCellLock = true;
    int healCount = 0;
    std::optional<FieldMap> itemData;  // begins with "Level" and "ItemID"
    FIELDS(isCellLock, healCount, itemData)
};

}  // namespace com::brenk::merge_game
