#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// A badge that wiggles now and then to be noticed.
class NotificationAnimation : public LoopingAnimation {
public:
    void PlayAnimation() { StartAnimation(); }

    void OnCreated() override;

    FIELDS_OF(LoopingAnimation, objectToAnimate, animationTime, interval, isLoopAnimation)
    OPERATIONS(PlayAnimation)

protected:
    Routine Play() override;
    virtual void Pose(float progress) = 0;

    Ref<GameObject> objectToAnimate;  // none: its own object
    float animationTime = 0.5f;
    float interval = 2;  // seconds between two wiggles
    bool isLoopAnimation = false;
};

// A badge that turns about each axis by that axis's curve, `offsetRotation` at most.
class NotificationRotationAnimation : public NotificationAnimation {
public:
    void OnCreated() override;

    FIELDS_OF(NotificationAnimation, xRotationCurve, yRotationCurve, zRotationCurve, offsetRotation)

private:
    void Pose(float progress) override;

    Curve xRotationCurve, yRotationCurve, zRotationCurve;
    vec3 offsetRotation{0};
    vec3 startRotation{0};
};

// A badge that changes its size along each axis by that axis's curve, `offsetScale` at most.
class NotificationScaleAnimation : public NotificationAnimation {
public:
    void OnCreated() override;

    FIELDS_OF(NotificationAnimation, xScaleCurve, yScaleCurve, zScaleCurve, offsetScale)

private:
    void Pose(float progress) override;

    Curve xScaleCurve, yScaleCurve, zScaleCurve;
    vec3 offsetScale{0};
    vec3 startScale{1};
};

}  // namespace com::brenk::merge_game
