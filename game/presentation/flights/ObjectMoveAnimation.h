#pragma once

#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

// Lets one copy fly at each call, and returns it; several may be under way.
class ObjectMoveAnimation : public CurveMover {
public:
    // To the end marker, if there is one.
    GameObject* DefaultAnimation(Callback action, bool isReversAnimation = false);
    GameObject& Animate(Callback action, vec3 endposition, bool isReversAnimation = false);
    void ClearCloneObject();

    void OnDeactivated() override { ClearCloneObject(); }

    FIELDS_OF(CurveMover, objectToAnimate, startPoss, time)

private:
    Routine FlyOnce(Ref<GameObject> copy, Callback action, vec3 to, bool isReversed);

    Template objectToAnimate;
    Ref<GameObject> startPoss;
    float time = 0.5f;
    std::vector<Ref<GameObject>> cloneObject;
};

}  // namespace com::brenk::merge_game
