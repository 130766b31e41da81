#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// Something pulses: its size follows a curve for each axis.
class ScaleWithCurve : public LoopingAnimation {
public:
    Ref<GameObject> SpriteObject;  // none: its own object
    float time = 1;
    float interval = 0;    // seconds of rest after each cycle
    float startDelay = 0;  // and before
    bool isLooping = false;
    bool canScaleZ = false;
    Curve scaleCurveX = Curve({{0, 1}});
    Curve scaleCurveY = Curve({{0, 1}});
    Curve scaleCurveZ = Curve({{0, 1}});

    void StartReversAnimation(Callback action);  // one cycle backwards

    void OnCreated() override;

    FIELDS_OF(LoopingAnimation, SpriteObject, time, interval, startDelay, isLooping, canScaleZ, scaleCurveX,
              scaleCurveY, scaleCurveZ)

protected:
    Routine Play() override;

private:
    Routine PlayBackwards(Callback action);
    void Pose(float progress);

    vec3 scale{1};
};

}  // namespace com::brenk::merge_game
