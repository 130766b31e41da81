#include "game/services/notifications/LocalPushNotificationManager.h"

namespace com::brenk::merge_game {

void LocalPushNotificationManager::ClearAllNotificationData() {
    NotBuiltYet("LocalPushNotificationManager::ClearAllNotificationData");
}

void LocalPushNotificationManager::ScheduleNotification(bool) {
    NotBuiltYet("LocalPushNotificationManager::ScheduleNotification");
}

}  // namespace com::brenk::merge_game
