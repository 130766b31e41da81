/*
 * Moves one piece of a screen between two poses, each property along its own curve. `Play` sets
 * the first pose, waits, follows the curves and then sets the last pose; `Put` does the work for
 * all three, given a function that turns a curve into a share of the way.
 */
#include "game/core/entrances/UIAnimationView.h"

namespace com::brenk::merge_game {

REGISTER(UIAnimationView)

void AnimationData::Start(GameObject& target, Group* cg) const {
    Put(target, cg, [](const Curve&) { return 0.f; });
}
void AnimationData::Pose(GameObject& target, Group* cg, float progress) const {
    Put(target, cg, [=](const Curve& curve) { return curve(progress); });
}
void AnimationData::End(GameObject& target, Group* cg) const {
    // Leaves the curve out: one that ends at 0.98 still lands exactly on the end values.
    Put(target, cg, [](const Curve&) { return 1.f; });
}

void AnimationData::Put(GameObject& target, Group* cg, const std::function<float(const Curve&)>& part) const {
    if (isPosition) target.SetLocalPosition(Blend(startPos, endPos, part(positionCurve)));
    if (isRotation) target.SetLocalRotation(Blend(startRotation, endRotation, part(rotationCurve)));
    if (isScale) target.SetLocalScale(Blend(startScale, endScale, part(scaleCurve)));
    if (isAlpha && cg) cg->alpha = Blend(startAlpha, endAlpha, part(alphaCurve));
}

void UIAnimationView::PlayInAnimation(float waitTime) {
    if (CanPlayInAnimation) Component::Start(Play(true, waitTime));
}

void UIAnimationView::PlayOutAnimation(float waitTime) {
    if (CanPlayOutAnimation) Component::Start(Play(false, waitTime));
}

Routine UIAnimationView::Play(bool isIn, float waitTime) {
    const auto& data = isIn ? inAnim : outAnim;
    data.Start(object, GetCanvasGroup());
    co_await RealSeconds(waitTime);
    co_await RealProgress(isIn ? inAnimationTime : outAnimationTime,
                          [&data, this](float p) { data.Pose(object, GetCanvasGroup(), p); });
    data.End(object, GetCanvasGroup());
}

// Asks the curves for their value at 0, which may differ from the plain start values that `Start`
// sets.
void UIAnimationView::ResetViewToInAnimationData() { inAnim.Pose(object, GetCanvasGroup(), 0); }

// Matters only where `isPosition` is on.
void UIAnimationView::SetAnimationData() { inAnim.endPos = outAnim.startPos = object.LocalPosition(); }

}  // namespace com::brenk::merge_game
