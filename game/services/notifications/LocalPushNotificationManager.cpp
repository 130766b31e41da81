#include "game/services/notifications/LocalPushNotificationManager.h"

namespace com::brenk::merge_game {

void LocalPushNotificationManager::ClearAllNotificationData() { NotBuiltYet("LocalPushNotificationManager::ClearAllNotificationData"); }

}  // namespace com::brenk::merge_game
