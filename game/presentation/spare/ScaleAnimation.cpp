/*
 * Tweens its object's scale to a target.
 */
#include "game/presentation/spare/ScaleAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ScaleAnimation)

void ScaleAnimation::OnCreated() {
    if (playOnAwake) StartAnimation();
}

void ScaleAnimation::StartAnimation() {
    // A time of 1 gives between 0.95 and 1.05 seconds.
    const Tween growth = ScaleTo(object, scale, time * Random::Range(0.95f, 1.05f)).With(curve);
    if (loop) growth.Loop();
}

void ScaleAnimation::StopAnimation() {
    // Tweens go first, or a running one would overwrite the reset.
    Tweens::KillAllOf(object);
    object.SetLocalScale(vec3(1));
}

}  // namespace com::brenk::merge_game
