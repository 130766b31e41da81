#pragma once

#include "game/board/cells/BaseCell.h"

namespace com::brenk::merge_game {

// The item that one sees at a point of the view. It may belong to a cell further in front, as a tall one reaches over
// those behind it.
BaseItem* ItemSeenAt(vec3 viewPoint, const BaseItem* except = nullptr);

// What stands before a cell, so that one doesn't see what lies there; none as a rule. The layer "Cover" has
// what hides things but isn't touched, as the wings and thoughts of a dragon.
BaseItem* CoverOf(const BaseCell& cell, const LayerMask& layers = "Item");

}  // namespace com::brenk::merge_game
