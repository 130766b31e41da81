/*
 * Schedules reminders when the game is paused and cancels them when it resumes or starts. On a
 * pause each entry of localNotifications decides for itself whether and when it fires. The two
 * kinds at the end supply only their times; the check of the player's setting and the notice
 * itself come from the base class.
 */
#include "game/services/notifications/LocalPushNotificationManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/notifications/BaseLocalNotification.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

using outside::Notices;

REGISTER(LocalPushNotificationManager)

bool LocalPushNotificationManager::IsLocalNotificationEnable() {
    return FirebaseRemoteConfig::IsFeatureEnable("LocalPushNotificationEnable");
}

void LocalPushNotificationManager::OnStarted() {
    const std::string openedBy = Notices::Get().OpenedBy();
    if (!openedBy.empty() && IsLocalNotificationEnable())
        Tell(&AnalyticsEventManager::LogEvent_LocalNotification, openedBy);
    ClearAllNotificationData();
}

// What was scheduled before always gives way.
void LocalPushNotificationManager::ScheduleNotification(bool pause) {
    // Without a GameplayUIManager, or with the feature off, a pause neither cancels nor schedules
    // anything.
    if (!GameplayUIManager::Instance || !IsLocalNotificationEnable()) return;
    ClearAllNotificationData();
    if (!pause) return;
    // The clearing above has closed the channel, so it must be opened again before notices are
    // scheduled.
    CreateChannel();
    for (const auto& notification : localNotifications) notification->ScheduleNotification();
}

void LocalPushNotificationManager::ClearAllNotificationData() {
    Notices::Get().CancelAll();
    Notices::Get().CloseChannel(channelId);
}

void LocalPushNotificationManager::CreateChannel() const {
    Notices::Get().OpenChannel({channelId, channelId + "channel", "Larkstead notification"});
}

namespace {

// All energy is back.
class EnergyFullNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        const auto& energy = DataManager::Energy();
        // With a default of 100, 40 left and 120 seconds a unit, this is 60 * 120 = 7200 seconds.
        // At or above the default it is 0 or less, and nothing is scheduled.
        return double(energy.defaultValue - energy.Value()) * energy.UnitTimeUpdate();
    }
};
REGISTER_KIND(EnergyFullNotify, BaseLocalNotification)

// Nobody has been here for long.
class UserGoneNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    // Each pause starts the two days anew, because the earlier notice is cancelled first.
    double GetFireTime() const override { return TimeSpan::Days(2).TotalSeconds(); }
    TimeSpan Interval() const override { return TimeSpan::Days(1); }
};
REGISTER_KIND(UserGoneNotify, BaseLocalNotification)

}  // namespace

}  // namespace com::brenk::merge_game
