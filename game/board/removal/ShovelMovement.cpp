#include "game/board/removal/ShovelMovement.h"

#include "game/board/cells/Sight.h"
#include "game/board/items/BaseItem.h"
#include "game/board/removal/ItemRemoveHelper.h"

namespace com::brenk::merge_game {

REGISTER(ShovelMovement)

bool ShovelMovement::IsInHand() const {
    return ItemRemoveHelper::Instance && ItemRemoveHelper::Instance->isRemoveEnable;
}

void ShovelMovement::CarryTo(vec3 place, BaseCell*) { ItemRemoveHelper::Instance->Shovel().SyncPosition(place); }
void ShovelMovement::PutOn(BaseCell* cell) { ItemRemoveHelper::Instance->RemoveItemFormCell(cell); }
void ShovelMovement::PutAway() { ItemRemoveHelper::Instance->SetEnableRemove(false); }

// It digs up what one sees, and not what stands behind that. What glows shines through whatever stands before it.
BaseCell* ShovelMovement::CellAt(vec3 position) const {
    BaseCell* cell = CarryMovement::CellAt(position);
    BaseItem* seen = ItemSeenAt(position);
    for (BaseItem* item : {seen, ItemSeenAt(position, seen), cell ? cell->Item() : nullptr})
        if (item && ItemRemoveHelper::Instance->Glows(item)) return &item->MyCell();
    return seen ? &seen->MyCell() : cell;
}

}  // namespace com::brenk::merge_game
