#include "game/core/time/Countdown.h"

#include "game/core/scenes/SceneManager.h"
#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

Countdown::Countdown(DateTime end) : end(end + TimeManager::SetBack()) {}

void Countdown::Begin(double seconds) { *this = TimeManager::Now() + TimeSpan::Seconds(seconds); }

TimeSpan Countdown::Left() const { return std::max(End() - TimeManager::Now(), TimeSpan()); }
DateTime Countdown::End() const { return end - TimeManager::SetBack(); }

void Countdown::ReadFrom(const Json& from) { end.ReadFrom(from); }
void Countdown::WriteTo(JsonWriter& to) const { end.WriteTo(to); }

// Measures, waits a second, and then tests what it measured before. Who comes back from a pause finds at once what is
// true by then, so that nobody pays for what was done meanwhile. After hours the game begins anew instead.
Routine TickUntil(RoutineHost, Countdown wait, CallbackWith<TimeSpan> tick, Measured told) {
    static constexpr TimeSpan kLongestSecond = TimeSpan::Seconds(3);
    TimeSpan left = wait.Left();
    while (left > TimeSpan()) {
        const TimeSpan before = std::exchange(left, wait.Left());
        tick(told == Measured::Now ? left : before);
        const auto hasSlept = [begun = TimeManager::Now()] {
            return TimeManager::Now() - begun > kLongestSecond && !Ask(&SceneManager::IsRestarting);
        };
        const auto isDue = [=, next = Clock::GameTime() + 1] { return Clock::GameTime() >= next || hasSlept(); };
        co_await Until(isDue);
        if (hasSlept() && (left = wait.Left()) == TimeSpan()) tick(left);
    }
}

}  // namespace com::brenk::merge_game
