#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

float SmallerByCamera() {
    constexpr float kNearest = 2.7f, kFarthest = 5.3f, kMost = 0.4f;
    return (Camera::Main()->size - kNearest) * kMost / (kFarthest - kNearest);
}

Routine CurveMover::Fly(Ref<GameObject> copy, vec3 from, vec3 to, float seconds, bool isReversed) {
    const vec3 bend = midPos->Position();
    co_await Progress(seconds, [=, this](float p) {
        if (!copy) return;
        const float at = isReversed ? 1 - p : p;
        copy->SetPosition(Bezier(from, bend, to, moveCurve(at)));
        copy->SetLocalScale(Blend(startSize, endSize, scaleCurve(at)));
    });
}

Routine CurveMover::Pulse(Ref<GameObject> place) {
    co_await Progress(speedOnPlace, [=, this](float p) {
        if (place) place->SetLocalScale(Blend(startSizeOnPlace, endSizeOnPlace, scaleCurveOnPlace(p)));
    });
}

}  // namespace com::brenk::merge_game
