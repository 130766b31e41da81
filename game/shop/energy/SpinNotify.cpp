/*
 * Schedules two kinds of notification for the wheel, one timed by the start of a free turn and one
 * by its last call. The shared base goes through the times of the day and runs the ordinary
 * scheduling once for each, while the two kinds differ only in the delay they give.
 */
#include "game/services/notifications/BaseLocalNotification.h"
#include "game/shop/energy/EnergyShopManager.h"

namespace com::brenk::merge_game {
namespace {

// Something about each of the times of the day at which the wheel may be spun.
class SpinNotify : public BaseLocalNotification {
public:
    void ScheduleNotification() override {
        for (const auto& slot : Ask(&EnergyShopManager::SpinActiveTimeData)) {
            // Must be set before the base call, since GetFireTime takes no argument and reads the
            // time from here.
            currentSlot = slot;
            BaseLocalNotification::ScheduleNotification();
        }
    }

    FIELDS_OF(BaseLocalNotification)

protected:
    SpinActiveTimeData currentSlot;

private:
    bool CanSendNotification() const override {
        // Before the first free turn was made nothing is sent, as that turn isn't bound to these
        // times.
        return Ask(&EnergyShopManager::IsEnergyTutorialComplete) && BaseLocalNotification::CanSendNotification();
    }
};

class NewSpinAvailNotify : public SpinNotify {
public:
    FIELDS_OF(SpinNotify)

private:
    double GetFireTime() const override { return currentSlot.UntilStart(Clock::Now()).TotalSeconds(); }
};

class SpinExpireNotify : public SpinNotify {
public:
    FIELDS_OF(SpinNotify)

private:
    double GetFireTime() const override {
        const bool isCollected = Ask(&EnergyShopManager::IsCurruntSpinCollected);
        return currentSlot.UntilLastCall(Clock::Now(), isCollected).TotalSeconds();
    }
};
REGISTER_KIND(NewSpinAvailNotify, BaseLocalNotification)
REGISTER_KIND(SpinExpireNotify, BaseLocalNotification)

}  // namespace
}  // namespace com::brenk::merge_game
