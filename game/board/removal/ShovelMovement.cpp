#include "game/board/removal/ShovelMovement.h"

#include "game/board/cells/BaseCell.h"
#include "game/board/removal/ItemRemoveHelper.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

REGISTER(ShovelMovement)

bool ShovelMovement::ItemPick(vec3 position) {
    if (!ItemRemoveHelper::Instance || !ItemRemoveHelper::Instance->isRemoveEnable) return false;
    ItemDrag(position);
    return true;
}

vec3 ShovelMovement::ItemDrag(vec3 position) {
    auto& helper = *ItemRemoveHelper::Instance;
    Hit hit;
    if (helper.isRemoveEnable) {
        if (GetRayHit(position, hit, cellLayerMask))
            helper.Shovel().SyncPosition(hit.Get<BaseCell>()->Position());
        else if (GetRayHit(position, hit, worldLayer))
            helper.Shovel().SyncPosition(hit.point);
    }
    return helper.Shovel().object.Position();
}

void ShovelMovement::ItemPut(vec3 position) {
    auto& helper = *ItemRemoveHelper::Instance;
    if (!helper.isRemoveEnable) return;
    if (BaseView::IsBlockingViewOpen()) return OnTouchCancel();  // it has opened meanwhile
    Hit hit;
    GetRayHit(position, hit, cellLayerMask);
    helper.RemoveItemFormCell(hit ? hit.Get<BaseCell>() : nullptr);
}

void ShovelMovement::OnTouchCancel() { ItemRemoveHelper::Instance->SetEnableRemove(false); }

}  // namespace com::brenk::merge_game
