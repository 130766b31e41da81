#pragma once

#include "game/core/managers/Manager.h"
#include "game/services/notifications/BaseLocalNotification.h"

namespace com::brenk::merge_game {

// Reminds the player while the game is closed: whoever leaves a board has reminders, until he comes back.
class LocalPushNotificationManager : public Manager<LocalPushNotificationManager> {
public:
    static bool IsLocalNotificationEnable();

    void ScheduleNotification(bool pause);  // off: the player is back
    void ClearAllNotificationData();

    void OnStarted() override;
    void OnPaused(bool paused) override { ScheduleNotification(paused); }

    FIELDS_OF(Manager<LocalPushNotificationManager>, channelId, localNotifications)

private:
    void CreateChannel() const;

    std::string channelId;
    std::vector<std::shared_ptr<BaseLocalNotification>> localNotifications;
};

}  // namespace com::brenk::merge_game
