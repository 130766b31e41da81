#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A motion that a component plays by itself: at most one at a time, begun anew by each start, ended with its object.
// The object stays as it is when the motion is stopped.
class LoopingAnimation : public Component {
public:
    virtual void StartAnimation() { run.Restart(Play()); }
    void StopAnimation() { run.Stop(); }

    void OnActivated() override {
        if (isPlayOnEnable) StartAnimation();
    }

    FIELDS_OF(Component, isPlayOnEnable)
    OPERATIONS(StartAnimation, StopAnimation)

protected:
    virtual Routine Play() = 0;

    bool isPlayOnEnable = false;
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
