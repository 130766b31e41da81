#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Reminds the player while the game is closed.
class LocalPushNotificationManager : public Manager<LocalPushNotificationManager> {
public:
    void ClearAllNotificationData();
    void ScheduleNotification(bool pause);

    FIELDS_OF(Manager<LocalPushNotificationManager>)
};

}  // namespace com::brenk::merge_game
