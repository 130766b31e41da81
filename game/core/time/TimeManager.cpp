#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

REGISTER(TimeManager)

void TimeManager::OnCreated() {
    Manager::OnCreated();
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
    if (paused) pauseTime = Now();
    if (!pauseTime) return;  // a return without a pause says nothing of the time away
    OnTimerPause(paused, Now() - *pauseTime);
    if (!paused) pauseTime.reset();
}

}  // namespace com::brenk::merge_game
