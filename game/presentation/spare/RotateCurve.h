#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// Something wobbles: a few swings between two angles, then a rest.
class RotateCurve : public LoopingAnimation {
public:
    Ref<GameObject> spriteObject;
    float time = 0.2f;  // seconds that one swing takes
    float interval = 1;
    int startAngle = 0;
    int endAngle = 0;
    int rotationCount = 1;
    bool isLooping = false;
    Curve curve;

    void OnCreated() override { objectAngle = spriteObject->Rotation(); }

    FIELDS_OF(LoopingAnimation, spriteObject, time, interval, startAngle, endAngle, rotationCount, isLooping, curve)

protected:
    Routine Play() override;

private:
    vec3 objectAngle{0};  // at rest
};

}  // namespace com::brenk::merge_game
