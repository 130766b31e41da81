/*
 * Keeps the discoveries of shared chains alike in the isle's book and the main island's. OnCreated
 * copies them here from the main record, and later finds and claims are written back and saved at
 * once.
 */
#include "game/events/active/ActiveEventDiscoveryManager.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventDiscoveryManager)

// The main island may have learnt, or forgotten, something since the last visit.
void ActiveEventDiscoveryManager::OnCreated() {
    for (int itemId : mainGameItem)
        Realm::Here().Board().discoveries[itemId] = DataManager::Instance->Board().discoveries.Get(itemId);
    DiscoveryManager::OnCreated();
}

void ActiveEventDiscoveryManager::OnNewItem(int itemId, int level) {
    TellMainBook(itemId, level, false);
    DiscoveryManager::OnNewItem(itemId, level);
}

void ActiveEventDiscoveryManager::Claim(int itemId, int level) {
    DiscoveryManager::Claim(itemId, level);
    TellMainBook(itemId, level, true);
}

// Chains outside mainGameItem stay on the isle. For a shared one, finding level 3 stores false at
// level 3, and claiming it turns that into true.
void ActiveEventDiscoveryManager::TellMainBook(int itemId, int level, bool isClaimed) {
    if (!Contains(mainGameItem, itemId)) return;
    DataManager::Instance->Board().discoveries[itemId][level] = isClaimed;
    DataManager::Instance->SaveDiscovery();
}

}  // namespace com::brenk::merge_game
