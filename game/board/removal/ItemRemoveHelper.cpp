#include "game/board/removal/ItemRemoveHelper.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(ItemRemoveHelper)

// --- Taking it out, and putting it away ---

void ItemRemoveHelper::ResetShovelPosition() {
    ShowRemovableItems(true);
    Shovel().object.SetPosition(Camera::Main()->ScreenToWorld(Touches::PointerPosition()));
}

void ItemRemoveHelper::SetEnableRemove(bool enable) {
    isRemoveEnable = enable;
    Shovel().object.SetActive(enable);
    if (!enable) ShowRemovableItems(false);
}

void ItemRemoveHelper::ShowRemovableItems(bool areShown) {
    for (BaseCell* cell : AreaManager::Instance->GetUnlockCell())
        if (cell->HasItem() && !cell->Item()->Irremovable()) cell->Item()->SetShovelAnimation(areShown);
}

// --- Digging ---

void ItemRemoveHelper::RemoveItemFormCell(BaseCell* cell) {
    const BaseItem* item = cell && isRemoveEnable && !cell->IsBlock() ? cell->Item() : nullptr;
    if (item && item->CanMoveItem() && !item->Irremovable()) {
        const Ref<BaseCell> chosen = *cell;
        const auto remove = [chosen] {
            if (chosen && chosen->HasItem()) Remove(*chosen);
        };
        GameplayUIManager::Instance->GetView<RemoveConformationView>()->Show(item->MyItemID(), item->Level(),
                                                                             {this, remove});
    }
    SetEnableRemove(false);
}

void ItemRemoveHelper::Remove(BaseCell& cell) {
    Tell(&AnalyticsEventManager::LogEvent_ShovelRemoveData, cell.Item()->MyItemID(), cell.Item()->Level());
    cell.RemoveItem(nullptr, 0.15f);
}

}  // namespace com::brenk::merge_game
