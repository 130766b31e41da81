#include "game/presentation/flights/UIPositionAnimation.h"

namespace com::brenk::merge_game {

REGISTER(UIPositionAnimation)

void UIPositionAnimation::PlayAnimation(float wait, float time, vec3 pos, vec3 rediusPos) {
    myRect->PutAt(vec2(pos));
    object.SetActive(true);
    ScaleTo(object, 0.5f, time).With(scaleAnimationCurve);
    Start(Burst(wait, rediusPos));
    Start(FlyHome(wait, time));
}

Routine UIPositionAnimation::Burst(float wait, vec3 by) {
    co_await Seconds(wait * 0.25f);
    const vec3 from = object.Position();
    co_await Progress(
        0.2f, [=, this](float p) { object.SetPosition(BlendClamped(from, from + by, blastAnimationCurve(p))); });
}

// The target may move meanwhile.
Routine UIPositionAnimation::FlyHome(float wait, float time) {
    co_await Seconds(0.1f);
    co_await Seconds(wait);
    const vec3 from = object.Position();
    co_await Progress(time, [=, this](float p) {
        vec3 at = BlendClamped(from, targetRect->object.Position(), animationCurve(p));
        at.x *= xOffsetCurve(p);
        object.SetPosition(at);
    });
    if (animationTitleBar) animationTitleBar->PlayAnimation();
    object.Destroy();
}

}  // namespace com::brenk::merge_game
