/*
 * Adds a curve-driven offset to a badge's rotation or scale, and repeats it after a rest when
 * looping. The base class does the timing and passes the progress to the subclass's Pose().
 */
#include "game/presentation/spare/NotificationAnimation.h"

namespace com::brenk::merge_game {

REGISTER(NotificationRotationAnimation)
REGISTER(NotificationScaleAnimation)

void NotificationAnimation::OnCreated() {
    if (!objectToAnimate) objectToAnimate = object;
}

Routine NotificationAnimation::Play() {
    // Checked only between wiggles; once the badge is found hidden, the routine ends.
    while (objectToAnimate->IsActiveInHierarchy()) {
        co_await Progress(animationTime, [this](float p) { Pose(p); });
        if (!isLoopAnimation) co_return;
        co_await Seconds(interval);
    }
}

void NotificationRotationAnimation::OnCreated() {
    // Must come first: it fills in the object that is read next.
    NotificationAnimation::OnCreated();
    startRotation = objectToAnimate->LocalRotation();
}

void NotificationRotationAnimation::Pose(float progress) {
    const vec3 way(xRotationCurve(progress), yRotationCurve(progress), zRotationCurve(progress));
    // Counted from the stored rest rotation, so repeated wiggles don't add up.
    objectToAnimate->SetLocalRotation(startRotation + offsetRotation * way);
}

void NotificationScaleAnimation::OnCreated() {
    NotificationAnimation::OnCreated();
    startScale = objectToAnimate->LocalScale();
}

void NotificationScaleAnimation::Pose(float progress) {
    const vec3 way(xScaleCurve(progress), yScaleCurve(progress), zScaleCurve(progress));
    objectToAnimate->SetLocalScale(startScale + offsetScale * way);
}

}  // namespace com::brenk::merge_game
