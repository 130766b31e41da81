/*
 * Turns a reminder's terms and delay into a notice for the system to show later, unless reminders
 * are off or the delay is 0 or less.
 */
#include "game/services/notifications/BaseLocalNotification.h"

#include "game/core/save/GamePlaySettingManager.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

void BaseLocalNotification::ScheduleNotification() {
    if (!CanSendNotification()) return;
    if (const double fireTime = GetFireTime(); fireTime > 0)
        outside::Notices::Get().Schedule(GetAndroidNotification(fireTime));
}

bool BaseLocalNotification::CanSendNotification() const { return Ask(&GamePlaySettingManager::IsNotificationOn); }

// The untranslated title serves as the name; the visible words are translated now, in the present
// language. A fireTime of 7200 means two hours from this call.
outside::Notice BaseLocalNotification::GetAndroidNotification(double fireTime) const {
    return {.name = notificationData.title,
            .title = MergeLocalization::GetTranslate(notificationData.title),
            .text = MergeLocalization::GetTranslate(notificationData.text),
            .smallIcon = "small_icon",
            .largeIcon = "large_icon",
            .at = TimeManager::Now() + TimeSpan::Seconds(fireTime),
            .every = int(Interval().TotalSeconds())};
}

}  // namespace com::brenk::merge_game
