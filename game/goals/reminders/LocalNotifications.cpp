/*
 * Works out how many seconds lie between now and the moment at which each kind of reminder is due.
 * Each class derives from BaseLocalNotification and answers GetFireTime from the live state of a
 * manager, and some add an interval. The spin reminders differ: they run the base scheduling once
 * for each time slot and keep the slot at hand in currentSlot. All concrete kinds are registered
 * at the end under their base.
 */
#include "game/board/workers/WorkerHelper.h"
#include "game/core/save/DataManager.h"
#include "game/goals/characters/Character.h"
#include "game/goals/characters/CharacterManager.h"
#include "game/goals/daily/DailyTaskManager.h"
#include "game/services/notifications/BaseLocalNotification.h"
#include "game/shop/energy/EnergyShopManager.h"
#include "game/shop/market/MarketManager.h"

namespace com::brenk::merge_game {

namespace {

constexpr TimeSpan kDay = TimeSpan::Days(1);

// A worker has something to show.
class BuilderTimeNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        // Passed to the item, which uses it to decide whether its remaining time is worth a
        // reminder.
        constexpr TimeSpan kWorthIt = TimeSpan::Minutes(30);
        if (!WorkerHelper::Instance) return 0;
        // The first item with time left decides, in the order of the list, even if a later one
        // would be ready sooner. Empty entries count as 0 and are passed over.
        for (const Ref<BaseItem>& item : WorkerHelper::Instance->WorkerUseItem())
            if (const float left = item ? item->GetBuilderUseTimeForNotification(kWorthIt) : 0; left > 0) return left;
        return 0;
    }
};

// A dish is ready.
class OrderCompleteNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        // In seconds, so 900. It is held against the full time of the recipe, not what remains: a
        // dish of 20 minutes still counts when 2 minutes are left.
        constexpr int kWorthIt = 15 * 60;
        if (!CharacterManager::Instance) return 0;
        for (const auto& [level, cook] : CharacterManager::Instance->characters)
            if (cook && cook->IsItemInProgress() && cook->HasOrder() && cook->currentRecipes->timeInSeconds > kWorthIt)
                return cook->RecipeRemainTime().TotalSeconds();
        return 0;
    }
};

// All energy is back.
class EnergyFullNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        const auto& energy = DataManager::Energy();
        // Missing units times the time for one: with 100 as the default, 40 in hand and 120 for a
        // unit, that is 60 * 120 = 7200. At the default it is 0, and above it negative.
        return double(energy.defaultValue - energy.Value()) * energy.UnitTimeUpdate();
    }
};

// The small jobs of the day are still to be done, in the evening.
class DailyTaskNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        constexpr TimeSpan kEvening = TimeSpan::Hours(22);
        if (!DailyTaskManager::Instance) return 0;
        const DateTime now = Clock::Now();
        // Negative once the evening hour has passed: at 20:30 it is 1.5 hours, at 23:00 it is
        // minus one hour.
        const TimeSpan left = now.Date() + kEvening - now;
        const bool isToday = !DailyTaskManager::Instance->IsAllTaskFinish() && left >= TimeSpan();
        // Adding a day moves the reminder to tomorrow evening, either because today's hour is over
        // or because today's tasks are finished. At 23:00 that gives 23 hours, or 82800 seconds.
        return (isToday ? left : left + kDay).TotalSeconds();
    }
    TimeSpan Interval() const override { return kDay; }
};

// Nobody has been here for long.
class UserGoneNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    // Counted from the moment of the call, so each new scheduling starts the two days afresh.
    double GetFireTime() const override { return TimeSpan::Days(2).TotalSeconds(); }
    TimeSpan Interval() const override { return kDay; }
};

// The market has something new, and one thing for nothing.
class FreeChestNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override { return Ask(&MarketManager::MarketResetReaminTime).TotalSeconds(); }
};

// Something about each of the times of the day at which the wheel may be spun.
class SpinNotify : public BaseLocalNotification {
public:
    void ScheduleNotification() override {
        for (const auto& slot : Ask(&EnergyShopManager::SpinActiveTimeData)) {
            // Set before the base call, because GetFireTime takes no argument and the derived
            // classes read the slot from here.
            currentSlot = slot;
            BaseLocalNotification::ScheduleNotification();
        }
    }

    FIELDS_OF(BaseLocalNotification)

protected:
    SpinActiveTimeData currentSlot;

private:
    // Holds back the spin reminders until the energy tutorial is complete, on top of the
    // conditions of the base.
    bool CanSendNotification() const override {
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
        // Whether the current spin was collected affects the time of the last call, so it is asked
        // each time rather than kept.
        const bool isCollected = Ask(&EnergyShopManager::IsCurruntSpinCollected);
        return currentSlot.UntilLastCall(Clock::Now(), isCollected).TotalSeconds();
    }
};

}  // namespace

// SpinNotify has no entry here, as it only serves as the base of the two spin kinds.
REGISTER_KIND(BuilderTimeNotify, BaseLocalNotification)
REGISTER_KIND(OrderCompleteNotify, BaseLocalNotification)
REGISTER_KIND(EnergyFullNotify, BaseLocalNotification)
REGISTER_KIND(DailyTaskNotify, BaseLocalNotification)
REGISTER_KIND(UserGoneNotify, BaseLocalNotification)
REGISTER_KIND(FreeChestNotify, BaseLocalNotification)
REGISTER_KIND(NewSpinAvailNotify, BaseLocalNotification)
REGISTER_KIND(SpinExpireNotify, BaseLocalNotification)

}  // namespace com::brenk::merge_game
