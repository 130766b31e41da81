#include "game/goals/discovery/DiscoveryManager.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryManager)

// Once for each chain and level.
void DiscoveryManager::AddToDiscovery(int itemID, int level, GameObject*) {
    if (IsItemDiscovered(itemID, level)) return;
    DataManager::Instance->PlayerData().discoveries[itemID][level] = false;
    onAddToDiscovery.Raise(itemID, level);
    DataManager::Instance->SaveDiscovery();
}

bool DiscoveryManager::IsItemDiscovered(int itemId, int level) const {
    const auto* levels = DataManager::Instance->PlayerData().discoveries.Find(itemId);
    return levels && levels->Find(level);
}

}  // namespace com::brenk::merge_game
