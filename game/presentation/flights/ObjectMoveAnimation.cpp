/*
 * Sends a single copy on a curved flight at each call, independent of those already flying.
 * cloneObject lists the copies under way until FlyOnce() or ClearCloneObject() destroys them.
 */
#include "game/presentation/flights/ObjectMoveAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ObjectMoveAnimation)

GameObject* ObjectMoveAnimation::DefaultAnimation(Callback action, bool isReversAnimation) {
    // Without an end marker nothing starts and the action isn't called.
    return endPos ? &Animate(std::move(action), endPos->Position(), isReversAnimation) : nullptr;
}

GameObject& ObjectMoveAnimation::Animate(Callback action, vec3 endposition, bool isReversAnimation) {
    GameObject& copy = objectToAnimate.Copy(&object);
    copy.SetPosition(startPoss->Position());
    copy.SetActive(true);
    cloneObject.push_back(copy);
    Start(FlyOnce(copy, std::move(action), endposition, isReversAnimation));
    return copy;
}

Routine ObjectMoveAnimation::FlyOnce(Ref<GameObject> copy, Callback action, vec3 to, bool isReversed) {
    co_await Fly(copy, time, ByBend(startPoss->Position(), to), startSize, isReversed);
    if (copy) copy->Destroy();
    std::erase(cloneObject, copy);
    if (useOnPlaceAnimation) Pulse(endPos);
    action();
}

void ObjectMoveAnimation::ClearCloneObject() {
    // Removes only the copies, not their routines: a FlyOnce() still running waits out its time
    // and then calls its action.
    for (auto& copy : std::exchange(cloneObject, {}))
        if (copy) copy->Destroy();
}

}  // namespace com::brenk::merge_game
