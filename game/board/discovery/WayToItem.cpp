#include "game/board/discovery/WayToItem.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/ui/ItemSlot.h"

namespace com::brenk::merge_game {

void ShowWayTo(int itemId, int level, GameObject& row, const Template& slot) {
    const auto isKnown = [=](int which) { return Ask(&DiscoveryManager::IsItemDiscovered, itemId, which); };
    row.DestroyChildren();
    for (int i = 0; i <= level; ++i) {
        const bool isNext = i == 0 || isKnown(i - 1);
        const SlotState state = isKnown(i) ? SlotState::Done : isNext ? SlotState::Wanted : SlotState::Unknown;
        slot.Copy(&row).Need<ItemSlot>().Show(state, ResourceManager::Instance->GetItemRender(itemId, i));
    }
}

}  // namespace com::brenk::merge_game
