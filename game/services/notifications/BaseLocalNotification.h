#pragma once

#include "game/Game.h"
#include "outside/Notices.h"

namespace com::brenk::merge_game {

// What a reminder says; both are terms.
struct NotificationData {
    std::string title, text;
    FIELDS(title, text)
};

// Something that the player may like to hear of while the game is closed. Its kinds know when.
class BaseLocalNotification : public Referable {
public:
    NotificationData notificationData;

    // Asked when the player leaves.
    virtual void ScheduleNotification();

    FIELDS(notificationData)

protected:
    virtual double GetFireTime() const = 0;           // in seconds; 0 or less: there is nothing to say
    virtual bool CanSendNotification() const;         // the player hasn't switched reminders off
    virtual TimeSpan Interval() const { return {}; }  // until it is said again; nothing: once

private:
    outside::Notice GetAndroidNotification(double fireTime) const;
};

}  // namespace com::brenk::merge_game
