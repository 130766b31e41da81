#include "game/core/time/Countdown.h"

#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

Countdown::Countdown(DateTime end) : end(end), seen(TimeManager::LastSeen()) {}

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
    DateTime saved;
    saved.ReadFrom(from);
    *this = Countdown(saved);
}

void Countdown::WriteTo(JsonWriter& to) const { End().WriteTo(to); }

// Measures, waits a second, and then tests what it measured before.
Routine TickUntil(RoutineHost, DateTime end, CallbackWith<TimeSpan> tick) {
    TimeSpan left = end - TimeManager::Now();
    while (left > TimeSpan()) {
        tick(left);
        left = end - TimeManager::Now();
        co_await Seconds(1);
    }
}

}  // namespace com::brenk::merge_game
