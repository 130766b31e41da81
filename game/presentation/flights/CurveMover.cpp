/*
 * Holds the motion shared by the components built on it: a path, a timed flight along it and a
 * pulse at its end.
 */
#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

float SmallerByCamera() {
    // A camera size of 4 gives 1.3 * 0.4 / 2.6 = 0.2. Sizes outside the range aren't clamped.
    constexpr float kNearest = 2.7f, kFarthest = 5.3f, kMost = 0.4f;
    return (Camera::Main()->size - kNearest) * kMost / (kFarthest - kNearest);
}

CurveMover::Path CurveMover::ByBend(vec3 from, vec3 to) const {
    // The bend is read once, so moving its marker later doesn't alter this path.
    return [=, bend = midPos->Position()](float part) { return Bezier(from, bend, to, part); };
}

Routine CurveMover::Fly(Ref<GameObject> copy, float seconds, Path path, vec3 firstSize, bool isReversed) {
    const auto pose = [&](float progress) {
        if (!copy) return;
        const float at = isReversed ? 1 - progress : progress;
        copy->SetPosition(path(moveCurve(at)));
        copy->SetLocalScale(Blend(firstSize, endSize, scaleCurve(at)));
    };
    co_await Progress(seconds, pose);
    // Sets the final pose exactly, wherever the last step of Progress() fell.
    pose(1);
}

Tween CurveMover::Pulse(const Ref<GameObject>& place) const {
    return place ? PulseScale(place, startSizeOnPlace, endSizeOnPlace, speedOnPlace).With(scaleCurveOnPlace) : Tween();
}

}  // namespace com::brenk::merge_game
