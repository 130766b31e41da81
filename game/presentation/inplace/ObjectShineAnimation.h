#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A band of light that sweeps across a picture, in real time.
class ObjectShineAnimation : public Component {
public:
    Ref<GameObject> target;
    Ref<GameObject> parentObject;  // a group leaves the shine out while this is switched off

    void SetTransform() { target = object; }
    void SetMaterial();  // gives the target a material of its own, so that it shines alone
    void DoAnim() { Start(StartAnimation()); }

    void OnActivated() override;

    FIELDS_OF(Component, target, parentObject, positionRange, strength, distortion, motionCurve, speed,
              isGroupAnimation, delayTime)
    OPERATIONS(DoAnim)

private:
    Routine StartAnimation();

    vec2 positionRange{-0.5f, 1.5f};  // where the band begins and ends, in widths of the picture
    float strength = 0.7f;
    float distortion = 0;
    Curve motionCurve;
    float speed = 1;               // seconds that a sweep takes
    bool isGroupAnimation = true;  // a group decides when; else it sweeps again after `delayTime`
    float delayTime = 1;
    std::shared_ptr<Material> material;
};

}  // namespace com::brenk::merge_game
