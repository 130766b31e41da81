#include "game/core/time/TimeManager.h"

#include "game/core/save/PlayerPrefbsHelper.h"

namespace com::brenk::merge_game {

REGISTER(TimeManager)

namespace {
constexpr const char* LAST_SEEN = "LastSeen";
}

void TimeManager::OnCreated() {
    Manager::OnCreated();
    lastSeen = {};
    FromText(PlayerPrefbsHelper::GetString(LAST_SEEN, ""), lastSeen);
    Start(Tick());
    OnLoadingDone();
}

Routine TimeManager::Tick() {
    for (;;) {
        co_await Seconds(1);
        InvokeTimerTickEvent(Now());
    }
}

void TimeManager::OnDestroyed() {
    Manager::OnDestroyed();
    SaveLastSeen();
}

void TimeManager::SaveLastSeen() { PlayerPrefbsHelper::SetString(LAST_SEEN, ToText(Now())); }

void TimeManager::OnPaused(bool paused) {
    if (paused) SaveLastSeen();
    if (paused) pauseTime = Now();
    if (!pauseTime) return;  // a return without a pause says nothing of the time away
    OnTimerPause(paused, Now() - *pauseTime);
    if (!paused) pauseTime.reset();
}

}  // namespace com::brenk::merge_game
