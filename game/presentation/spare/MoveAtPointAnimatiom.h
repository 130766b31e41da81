#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// Something walks from point to point and back to the first. The points may move.
class MoveAtPointAnimatiom : public LoopingAnimation {
public:
    FIELDS_OF(LoopingAnimation, Positions, isLooping, moveCurve, ObjectToAnimate, time)

protected:
    Routine Play() override;

private:
    std::vector<Ref<GameObject>> Positions;  // below the same parent as the moved object
    bool isLooping = false;
    Curve moveCurve;
    Ref<GameObject> ObjectToAnimate;
    float time = 1;  // seconds from one point to the next
};

}  // namespace com::brenk::merge_game
