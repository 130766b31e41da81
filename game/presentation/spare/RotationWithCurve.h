/*
 * Declares a looping animation that starts by itself and flips an object by half turns with a
 * pause between them.
 */
#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// An hourglass that turns over, half a turn at a time.
class RotationWithCurve : public LoopingAnimation {
public:
    RotationWithCurve() { isPlayOnEnable = true; }

    void StartHourGlassAnimation() { StartAnimation(); }

    void OnActivated() override;

    FIELDS_OF(LoopingAnimation, hourGlassRect, hourglassAnimationCurve, isLooping, interval, time)
    OPERATIONS(StartHourGlassAnimation)

protected:
    Routine Play() override;

private:
    Ref<GameObject> hourGlassRect;
    // Gives the share of the half turn: 0.5 stands for 90 degrees.
    Curve hourglassAnimationCurve;
    bool isLooping = true;
    // Seconds of rest after each turn; with the defaults one round takes 0.8 + 0.2 = 1 second.
    float interval = 0.2f;
    float time = 0.8f;
};

}  // namespace com::brenk::merge_game
