#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Something that grows or shrinks, once or over and over; each in a time a little different, so that not all do it
// alike.
class ScaleAnimation : public Component {
public:
    void StartAnimation();
    void StopAnimation();  // and back to full size

    void OnCreated() override;
    void OnDestroyed() override { StopAnimation(); }

    FIELDS_OF(Component, time, loop, playOnAwake, curve, scale)
    OPERATIONS(StartAnimation, StopAnimation)

private:
    float time = 1;
    bool loop = false;
    bool playOnAwake = false;
    Curve curve;
    vec3 scale{1};
};

}  // namespace com::brenk::merge_game
