#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Hours of the day between which the wheel may be spun.
struct SpinActiveTimeData {
    int startTime = 0;
    int endTime = 0;

    bool IsTimeInSlot(DateTime time) const { return startTime < time.Hour() && time.Hour() < endTime; }

    // For reminders: how long until it may be spun again, and how long until a quarter of an hour before the end. The
    // latter is negative when it is too late, and 0 when this time's turn is used.
    TimeSpan UntilStart(DateTime now) const { return NextTime(TimeSpan::Hours(startTime), now); }
    TimeSpan UntilLastCall(DateTime now, bool isTurnUsed) const {
        const TimeSpan time = now - now.Date(), lastCall = TimeSpan::Hours(endTime) - TimeSpan::Minutes(15);
        const bool isNow = TimeSpan::Hours(startTime) < time && time < TimeSpan::Hours(endTime);
        if (!isNow) return NextTime(lastCall, now);
        return isTurnUsed ? TimeSpan() : lastCall - time;
    }

    FIELDS(startTime, endTime)

private:
    static TimeSpan NextTime(TimeSpan ofDay, DateTime now) {
        const TimeSpan left = now.Date() + ofDay - now;
        return left < TimeSpan() ? left + TimeSpan::Days(1) : left;
    }
};

}  // namespace com::brenk::merge_game
