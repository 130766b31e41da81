#include "game/core/travel/CrossSceneNotificationManager.h"

namespace com::brenk::merge_game {

void CrossSceneNotificationManager::SaveEnergyFullTime(DateTime) {
    NotBuiltYet("CrossSceneNotificationManager::SaveEnergyFullTime");
}

}  // namespace com::brenk::merge_game
