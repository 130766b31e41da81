/*
 * Poses its target from the curves, forwards or backwards. Both directions share `run`, so
 * starting one ends the other.
 */
#include "game/presentation/inplace/ScaleWithCurve.h"

namespace com::brenk::merge_game {

REGISTER(ScaleWithCurve)

void ScaleWithCurve::OnCreated() {
    if (!SpriteObject) SpriteObject = object;
    scale = SpriteObject->LocalScale();
}

Routine ScaleWithCurve::Play() {
    do {
        // Takes the first pose before the delay, so that the old size doesn't show meanwhile.
        Pose(0);
        co_await Seconds(startDelay);
        co_await Progress(time, [this](float p) { Pose(p); });
        co_await Seconds(interval);
    } while (isLooping);
}

void ScaleWithCurve::StartReversAnimation(Callback action) { run.Restart(PlayBackwards(std::move(action))); }

Routine ScaleWithCurve::PlayBackwards(Callback action) {
    Pose(1);
    co_await Seconds(startDelay);
    co_await Progress(time, [this](float p) { Pose(1 - p); });
    co_await Seconds(interval);
    // Reached only when the run gets to its end: a stop or new start before that drops the
    // callback.
    action();
}

void ScaleWithCurve::Pose(float progress) {
    scale.x = scaleCurveX(progress);
    scale.y = scaleCurveY(progress);
    // Otherwise z keeps its value from creation.
    if (canScaleZ) scale.z = scaleCurveZ(progress);
    SpriteObject->SetLocalScale(scale);
}

}  // namespace com::brenk::merge_game
