#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

REGISTER(TimeManager)

void TimeManager::OnCreated() {
    Manager::OnCreated();
    lastSeen = Now();
    Start(Tick());
    OnLoadingDone();
}

Routine TimeManager::Tick() {
    for (;;) {
        co_await Seconds(1);
        InvokeTimerTickEvent(Now());
    }
}

void TimeManager::OnPaused(bool paused) {
    lastSeen = Now();
    if (paused) pauseTime = lastSeen;
    if (!pauseTime) return;  // a return without a pause says nothing of the time away
    TellPause(paused, lastSeen - *pauseTime);
    if (!paused) pauseTime.reset();
}

// A computer that falls asleep tells of no pause: the clock has jumped when it wakes.
void TimeManager::OnFrame() {
    constexpr TimeSpan kLongestFrame = TimeSpan::Seconds(2);
    const DateTime now = Now();
    const TimeSpan passed = now - std::exchange(lastSeen, now);
    if (passed < kLongestFrame) return;
    TellPause(true, {});
    TellPause(false, passed);
}

// A clock that was set back meanwhile takes nothing away.
void TimeManager::TellPause(bool paused, TimeSpan away) { OnTimerPause(paused, std::max(away, TimeSpan())); }

}  // namespace com::brenk::merge_game
