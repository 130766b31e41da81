/*
 * Starts timed callbacks on one shared component that is made when first needed. The methods that
 * return a run only start the static routines below, which can run on another host just as well.
 */
#include "game/core/time/CoroutineRunner.h"

#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

REGISTER(CoroutineRunner)

CoroutineRunner& CoroutineRunner::instance() {
    if (!_coroutineRunner) GameObject::Make("CoroutineRunner").Add<CoroutineRunner>();
    // Relies on OnCreated having set the reference while the component was added.
    return *_coroutineRunner;
}

RoutineRun CoroutineRunner::Wait(float seconds, Callback callback) {
    return Start(WaitTime(*this, seconds, std::move(callback)));
}

RoutineRun CoroutineRunner::InvokeRepeat(float seconds, Callback callback) {
    return Start(RepeatInvoke(*this, std::move(callback), seconds));
}

RoutineRun CoroutineRunner::WaitAndInvoke(DateTime end, Callback callback) {
    return Start(WaitForEndAndInvoke(*this, end, std::move(callback)));
}

// The callback is taken by value, so the routine keeps its own copy alive until the wait is over.
Routine CoroutineRunner::WaitTime(RoutineHost, float seconds, Callback callback) {
    co_await Seconds(seconds);
    callback();
}

Routine CoroutineRunner::RepeatInvoke(RoutineHost, Callback callback, float seconds) {
    // Never ends by itself: it goes on until its run is stopped or its host ends it.
    for (;;) {
        co_await Seconds(seconds);
        callback();
    }
}

Routine CoroutineRunner::WaitForEndAndInvoke(RoutineHost host, DateTime end, Callback callback) {
    // The end becomes a Countdown here, and the empty tick means that nobody is told of the
    // seconds between.
    co_await TickUntil(host, end, {});
    callback();
}

}  // namespace com::brenk::merge_game
