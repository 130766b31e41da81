/*
 * Neither function keeps or reads any state: both go to NotBuiltYet with their own name, and the
 * one about chests yields false.
 */
#include "game/core/travel/CrossSceneNotificationManager.h"

namespace com::brenk::merge_game {

void CrossSceneNotificationManager::SaveEnergyFullTime(DateTime) {
    NotBuiltYet("CrossSceneNotificationManager::SaveEnergyFullTime");
}

bool CrossSceneNotificationManager::IsChestAvailable(const std::string&) const {
    return NotBuiltYet("CrossSceneNotificationManager::IsChestAvailable"), false;
}

}  // namespace com::brenk::merge_game
