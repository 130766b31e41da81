/*
 * Makes a closed box hop at random moments until it bursts and lets a picture grow in its place.
 * Waiting and bursting share one routine slot, so starting one ends the other.
 */
#include "game/goals/book/BoxEffect.h"

namespace com::brenk::merge_game {

REGISTER(BoxEffect)

void BoxEffect::Show(bool isShown) {
    // Stops first, since switching the box on starts a new wait in OnActivated.
    motion.Stop();
    object.SetActive(isShown);
}

void BoxEffect::OnActivated() {
    // A burst leaves the box at scale 0, and a hop may have been cut off halfway.
    Tweens::KillAllOf(object);
    object.SetLocalScale(vec3(1));
    object.SetLocalRotation(vec3(0));
    motion.Restart(Wait());
}

// Boxes side by side don't hop in step.
Routine BoxEffect::Wait() {
    for (;;) {
        co_await Seconds(Random::Range(0.2f, 2.4f));
        PunchRotation(this, {0, 0, 9}, 0.7f, 4);
        co_await PunchScale(this, vec3(0.12f), 0.7f, 3);
    }
}

void BoxEffect::StartBlastBoxAnimation(const Ref<Image>& inside) {
    motion.Restart(Burst());
    inside->object.SetActive(true);
    inside->object.SetLocalScale(vec3(0));
    // The box needs 0.12 + 0.14 = 0.26 seconds to vanish, so the picture starts growing just after
    // that.
    Delay(0.3f, {inside.Get(), [=, curve = initSizeAnimationCurve] { ScaleTo(inside, 1, 0.4f).With(curve); }});
}

Routine BoxEffect::Burst() {
    Tweens::KillAllOf(object);
    co_await ScaleTo(this, vec3(1.3f, 0.8f, 1), 0.12f);
    // Copied beside the box, not into it, or the particles would shrink and be switched off with
    // it.
    boxBlastParticles.Copy(object.Parent()).SetLocalPosition(object.LocalPosition());
    co_await ScaleTo(this, vec3(0), 0.14f);
    object.SetActive(false);
}

}  // namespace com::brenk::merge_game
