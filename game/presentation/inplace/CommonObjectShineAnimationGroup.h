#pragma once

#include "game/presentation/inplace/ObjectShineAnimation.h"

namespace com::brenk::merge_game {

// Shines that belong together.
struct BunchObjectShineAnimation {
    std::vector<Ref<ObjectShineAnimation>> animList;
    FIELDS(animList)
};

// Lets pictures shine one after the other, bunch by bunch, over and over.
class CommonObjectShineAnimationGroup : public Component {
public:
    void Init();

    void OnActivated() override;

    FIELDS_OF(Component, bunchAnimList, delayTime, individualDelayTime, waitTime)

private:
    Routine DoAnimation();

    std::vector<BunchObjectShineAnimation> bunchAnimList;
    float delayTime = 0;            // seconds after each bunch,
    float individualDelayTime = 0;  // after each shine
    float waitTime = 0;             // and after the last bunch
    bool isInit = false;
};

}  // namespace com::brenk::merge_game
