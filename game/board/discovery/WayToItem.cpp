#include "game/board/discovery/WayToItem.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/ui/ItemSlot.h"

namespace com::brenk::merge_game {

// A step that was skipped, as a better thing came from a chest or the market, is behind the player as well.
void ShowWayTo(int itemId, int level, GameObject& row, const Template& slot) {
    int next = level + 1;
    while (next > 0 && !Ask(&DiscoveryManager::IsItemDiscovered, itemId, next - 1)) --next;
    row.DestroyChildren();
    for (int i = 0; i <= level; ++i) {
        const SlotState state = i < next ? SlotState::Done : i == next ? SlotState::Wanted : SlotState::Unknown;
        slot.Copy(&row).Need<ItemSlot>().Show(state, ResourceManager::Instance->GetItemRender(itemId, i));
    }
}

}  // namespace com::brenk::merge_game
