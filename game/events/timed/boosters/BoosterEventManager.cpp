#include "game/events/timed/boosters/BoosterEventManager.h"

namespace com::brenk::merge_game {

bool BoosterEventManager::IsBoosterEventEnable(int) const {
    return NotBuiltYet("BoosterEventManager::IsBoosterEventEnable"), false;
}

}  // namespace com::brenk::merge_game
