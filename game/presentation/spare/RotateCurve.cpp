/*
 * Swings an object about z a set number of times, then rests.
 */
#include "game/presentation/spare/RotateCurve.h"

namespace com::brenk::merge_game {

REGISTER(RotateCurve)

Routine RotateCurve::Play() {
    do {
        for (int swing = 0; swing < rotationCount; ++swing)
            co_await Progress(time, [this](float p) {
                spriteObject->SetRotation({0, 0, Blend(float(startAngle), float(endAngle), curve(p))});
            });
        // A swing may end away from rest, so the stored rotation is put back.
        spriteObject->SetRotation(objectAngle);
        co_await Seconds(interval);
    } while (isLooping);
}

}  // namespace com::brenk::merge_game
