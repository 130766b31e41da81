#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The game's clock: the date of every timer, a tick each second, and word of pauses.
class TimeManager : public Manager<TimeManager> {
public:
    static DateTime Now() { return Clock::Now(); }
    static TimeSpan SetBack();  // by how much the clock was set back so far, since the game was first played

    static void RestoreSetBack(int64_t seconds);  // with progress that comes from another device

    void RegisterTimerTickEvent(CallbackWith<DateTime> callback) { timerTickEvent.Add(std::move(callback)); }
    void DeRegisterTimerTickEvent(const CallbackWith<DateTime>& callback) { timerTickEvent.Remove(callback); }

    // Called with (paused, how long the game was away): about nothing at a pause, the time away when it comes back.
    void RegisterOnTimerPause(CallbackWith<bool, TimeSpan> callback) { onTimerPause.Add(std::move(callback)); }
    void DeregisterOnTimerPause(const CallbackWith<bool, TimeSpan>& callback) { onTimerPause.Remove(callback); }

    void InvokeTimerTickEvent(DateTime time) { timerTickEvent.Raise(time); }
    void OnTimerPause(bool paused, TimeSpan span) { onTimerPause.Raise(paused, span); }

    void OnCreated() override;
    void OnFrame() override;
    void OnPaused(bool paused) override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<TimeManager>)

private:
    Routine Tick();
    void TellPause(bool paused, TimeSpan away);
    static void SaveLastSeen();

    static inline DateTime lastSeen;    // what the clock said when it was last looked at
    static inline DateTime lastSaved;   // what of that is remembered
    static inline int64_t setBack = 0;  // in seconds; a dead battery costs decades

    Listeners<DateTime> timerTickEvent;
    Listeners<bool, TimeSpan> onTimerPause;
    std::optional<DateTime> pauseTime;
    DateTime lastFrame;
};

}  // namespace com::brenk::merge_game
