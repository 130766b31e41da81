#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// A dark spot that runs around a wheel through its lights, which are the children of the object's children.
class SpinWheelLightAnimation : public LoopingAnimation {
public:
    void StopLightAnimation();

    void OnCreated() override;
    void OnDeactivated() override { StopLightAnimation(); }

    FIELDS_OF(LoopingAnimation, animationTime)

private:
    Routine Play() override;

    std::vector<Ref<GameObject>> lights;
    float animationTime = 1;  // seconds for a whole round
};

}  // namespace com::brenk::merge_game
