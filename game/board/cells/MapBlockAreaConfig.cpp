/*
 * Blocks a set of cells while certain others all hold items that can't be moved.
 */
#include "game/board/cells/MapBlockAreaConfig.h"

#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

bool MapBlockAreaConfig::IsBlock() {
    const auto blocks = [](const Ref<BaseCell>& cell) { return cell->HasItem() && !cell->Item()->CanMoveItem(); };
    // One cleared blocker cell frees them all; an empty list counts as blocked.
    const bool isBlocked = std::ranges::all_of(blockerCell, blocks);
    SetCellBlock(isBlocked);
    return isBlocked;
}

void MapBlockAreaConfig::SetCellBlock(bool isblock) {
    for (auto& cell : blockCell) cell->SetIsBlock(isblock);
}

}  // namespace com::brenk::merge_game
