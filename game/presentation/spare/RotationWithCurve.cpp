/*
 * Turns an object by half a turn about z, then pauses, and repeats while looping.
 */
#include "game/presentation/spare/RotationWithCurve.h"

namespace com::brenk::merge_game {

REGISTER(RotationWithCurve)

void RotationWithCurve::OnActivated() {
    hourGlassRect->SetLocalRotation(vec3(0));
    LoopingAnimation::OnActivated();
}

Routine RotationWithCurve::Play() {
    do {
        // Read anew each round, so with a curve ending at 1 the turns add up: 0-180, then 180-360.
        const vec3 from = hourGlassRect->Rotation();
        co_await Progress(time, [=, this](float p) {
            hourGlassRect->SetRotation(from + vec3(0, 0, 180) * hourglassAnimationCurve(p));
        });
        co_await Seconds(interval);
    } while (isLooping);
}

}  // namespace com::brenk::merge_game
