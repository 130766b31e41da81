#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A band of light that sweeps across a picture again and again, in real time.
class ObjectShineAnimation : public Component {
public:
    void OnActivated() override;

    FIELDS_OF(Component, positionRange, strength, distortion, motionCurve, speed, delayTime)

private:
    void SetMaterial();  // one of its own, so that it shines alone
    Routine Shine();

    vec2 positionRange{-0.5f, 1.5f};  // where the band begins and ends, in widths of the picture
    float strength = 0.7f;
    float distortion = 0;
    Curve motionCurve;
    float speed = 1;      // seconds that a sweep takes
    float delayTime = 1;  // until the next one
    std::shared_ptr<Material> material;
};

}  // namespace com::brenk::merge_game
