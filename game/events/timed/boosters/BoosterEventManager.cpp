/*
 * Passes the name of each method called to NotBuiltYet, and keeps none of the callbacks. As
 * IsBoosterEventEnable returns false, Running gives null for each kind.
 */
#include "game/events/timed/boosters/BoosterEventManager.h"

namespace com::brenk::merge_game {

bool BoosterEventManager::IsBoosterEventEnable(int) const {
    // The comma makes the call first, then returns the value to its right.
    return NotBuiltYet("BoosterEventManager::IsBoosterEventEnable"), false;
}

void BoosterEventManager::RegisterOnEventStart(int, Callback) {
    NotBuiltYet("BoosterEventManager::RegisterOnEventStart");
}
void BoosterEventManager::DeregisterOnEventStart(int, const Callback&) {
    NotBuiltYet("BoosterEventManager::DeregisterOnEventStart");
}
void BoosterEventManager::RegisterOnEventEnd(int, Callback) { NotBuiltYet("BoosterEventManager::RegisterOnEventEnd"); }
void BoosterEventManager::DeregisterOnEventEnd(int, const Callback&) {
    NotBuiltYet("BoosterEventManager::DeregisterOnEventEnd");
}

}  // namespace com::brenk::merge_game
