#include "game/meta/board/MetaCell.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"

namespace com::brenk::merge_game {

REGISTER(MetaCell)

void MetaCell::HealCell() {
    const bool wasLocked = config && IsLocked();
    Cell::HealCell();
    if (wasLocked && !IsLocked()) AreaManager::Instance->OnCellHeal(MyArea().AreaId(), cellId);
}

// Whoever a key wakes enters the book at once, though the key's clover is still on its way.
void MetaCell::UnlockCell() {
    Cell::UnlockCell();
    if (!HasItem() || isBlock || !TmpLock) return;
    Item()->AddToDiscovery();
    AreaManager::Instance->OnBlockCellItemUnlock(Item()->MyItemID(), Item()->Level(), *this);
}

}  // namespace com::brenk::merge_game
