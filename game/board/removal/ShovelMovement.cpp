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

// It digs up what one sees, and not what stands behind that.
BaseCell* ShovelMovement::CellAt(vec3 position) const {
    const BaseItem* seen = ItemSeenAt(position);
    return seen ? &seen->MyCell() : CarryMovement::CellAt(position);
}

}  // namespace com::brenk::merge_game
