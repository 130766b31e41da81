#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The global host of timed waits, for whoever has no scene object of its own. Every scene unload ends all its waits.
class CoroutineRunner : public Component {
public:
    static CoroutineRunner& instance();  // made at its first use

    RoutineRun Wait(float seconds, Callback callback);          // of game time
    RoutineRun InvokeRepeat(float seconds, Callback callback);  // the first time after one interval
    // Calls back one to two seconds after `end`, never early; at once when it has passed.
    RoutineRun WaitAndInvoke(DateTime end, Callback callback);

    // The same waits, to be started on a component of the caller's.
    static Routine WaitTime(RoutineHost host, float seconds, Callback callback);
    static Routine RepeatInvoke(RoutineHost host, Callback callback, float seconds);
    static Routine WaitForEndAndInvoke(RoutineHost host, DateTime end, Callback callback);

    RoutineRun CoroutineStart(Routine wait) { return Start(std::move(wait)); }
    void CoroutineStop(RoutineRun& wait) { wait.Stop(); }
    void AllCoroutiesStop() { StopRoutines(); }

    void OnCreated() override { _coroutineRunner = this; }

    FIELDS_OF(Component)

private:
    static inline Ref<CoroutineRunner> _coroutineRunner;
};

}  // namespace com::brenk::merge_game
