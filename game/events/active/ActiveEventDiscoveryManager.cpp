#include "game/events/active/ActiveEventDiscoveryManager.h"

namespace com::brenk::merge_game {

void ActiveEventDiscoveryManager::AddToDiscovery(int, int) {
    NotBuiltYet("ActiveEventDiscoveryManager::AddToDiscovery");
}

bool ActiveEventDiscoveryManager::IsItemDiscovered(int, int) const {
    return NotBuiltYet("ActiveEventDiscoveryManager::IsItemDiscovered"), false;
}

}  // namespace com::brenk::merge_game
