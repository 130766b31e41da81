#include "game/goals/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

void DiscoveryManager::AddToDiscovery(int, int, GameObject*) { NotBuiltYet("DiscoveryManager::AddToDiscovery"); }

bool DiscoveryManager::IsItemDiscovered(int, int) const {
    return NotBuiltYet("DiscoveryManager::IsItemDiscovered"), false;
}

void DiscoveryManager::RegisterOnAddToDiscovery(CallbackWith<int, int>) {
    NotBuiltYet("DiscoveryManager::RegisterOnAddToDiscovery");
}

void DiscoveryManager::RemoveOnAddToDiscovery(const CallbackWith<int, int>&) {
    NotBuiltYet("DiscoveryManager::RemoveOnAddToDiscovery");
}

}  // namespace com::brenk::merge_game
