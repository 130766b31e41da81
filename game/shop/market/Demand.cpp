/*
 * Judges whether one more of an item is useful. The level matters only for juice, which is needed
 * until that very level is discovered.
 */
#include "game/shop/market/Demand.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

bool IsNeeded(int itemId, int level) {
    if (itemId == ItemIDConstant::Juice) return !Ask(&DiscoveryManager::IsItemDiscovered, itemId, level);
    return !isForFullCastle(itemId) && !Ask(&DecorationManager::IsComplete, itemId);
}

}  // namespace com::brenk::merge_game
