/*
 * Answers whether a booster can be bought: with false, after calling NotBuiltYet.
 */
#include "game/events/timed/boosters/BoosterEventShopManager.h"

namespace com::brenk::merge_game {

bool BoosterEventShopManager::IsEventPurchaseable() const {
    return NotBuiltYet("BoosterEventShopManager::IsEventPurchaseable"), false;
}

}  // namespace com::brenk::merge_game
