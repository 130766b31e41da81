#include "game/core/time/Countdown.h"

#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

Countdown::Countdown(DateTime end) : end(end), seen(TimeManager::Now()) {}

void Countdown::Begin(double seconds) {
    seen = TimeManager::Now();
    end = seen + TimeSpan::Seconds(seconds);
}

// The end moves back with the clock.
void Countdown::FollowClock() const {
    const DateTime now = TimeManager::Now();
    if (now < seen) end = end - (seen - now);
    seen = now;
}

TimeSpan Countdown::Left() const {
    FollowClock();
    return std::max(end - seen, TimeSpan());
}

DateTime Countdown::End() const {
    FollowClock();
    return end;
}

void Countdown::ReadFrom(const Json& from) {
    end.ReadFrom(from);
    seen = TimeManager::LastSeen();
}

void Countdown::WriteTo(JsonWriter& to) const { End().WriteTo(to); }

// Measures, waits a second, and then tests what it measured before.
Routine TickUntil(RoutineHost, Countdown wait, CallbackWith<TimeSpan> tick, Measured told) {
    TimeSpan left = wait.Left();
    while (left > TimeSpan()) {
        const TimeSpan before = std::exchange(left, wait.Left());
        tick(told == Measured::Now ? left : before);
        co_await Seconds(1);
    }
}

}  // namespace com::brenk::merge_game
