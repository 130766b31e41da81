#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The game's clock is that of the device, which a player may set and a device may lose. No `Countdown` gets longer by
// that: `SetBack` adds up by how much the clock has gone back, and every end moves back with it.
//   set back      all waits take as long as before
//   set forward   counts as time that has passed, like a night without the game: waits end sooner
//   lost          as with an empty battery: the clock goes back by more than a day, often to 1970, and forward again
//                 when it is set right. Neither changes a wait, and the time in between counts
// What the clock said last is saved now and then, so the same holds for what happens while the game is closed. Besides
// there is a tick each second, and word of pauses.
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
