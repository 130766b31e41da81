#include "game/meta/board/MetaCell.h"

#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

REGISTER(MetaCell)

// Whoever a key wakes is met at once, though it is still on its way.
void MetaCell::UnlockCell() {
    Cell::UnlockCell();
    if (HasItem() && !isBlock) Item()->AddToDiscovery();
}

}  // namespace com::brenk::merge_game
