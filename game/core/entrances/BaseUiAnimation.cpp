#include "game/core/entrances/BaseUiAnimation.h"

namespace com::brenk::merge_game {

void BaseUiAnimation::Play(Routine animation, Callback whenDone) {
    StopRoutines();
    onComplete = std::move(whenDone);
    ++lastRequest;
    if (object.IsActiveInHierarchy())
        Start(PlayToTheEnd(std::move(animation), lastRequest));
    else
        Done();
}

// The animation runs by itself: should it break, the view goes on all the same.
Routine BaseUiAnimation::PlayToTheEnd(Routine animation, int request) {
    const RoutineRun run = Start(std::move(animation));
    if (run.IsRunning()) co_await Ended(run);
    if (request == lastRequest) Done();  // its own callback may have asked for the next one
}

void BaseUiAnimation::Done() { std::exchange(onComplete, {})(); }

}  // namespace com::brenk::merge_game
