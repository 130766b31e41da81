#include "game/events/active/ActiveEventDiscoveryManager.h"

namespace com::brenk::merge_game {

void ActiveEventDiscoveryManager::AddToDiscovery(int, int) {
    NotBuiltYet("ActiveEventDiscoveryManager::AddToDiscovery");
}

}  // namespace com::brenk::merge_game
