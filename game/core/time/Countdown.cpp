#include "game/core/time/Countdown.h"

#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

Countdown::Countdown(DateTime end) : end(end + TimeManager::SetBack()) {}

void Countdown::Begin(double seconds) { *this = TimeManager::Now() + TimeSpan::Seconds(seconds); }

TimeSpan Countdown::Left() const { return std::max(End() - TimeManager::Now(), TimeSpan()); }
DateTime Countdown::End() const { return end - TimeManager::SetBack(); }

void Countdown::ReadFrom(const Json& from) { end.ReadFrom(from); }
void Countdown::WriteTo(JsonWriter& to) const { end.WriteTo(to); }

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
