/*
 * Flies a batch of copies one after the other from startPoss to an end. Animate() has Init()
 * replace the old batch, then Launch() starts a FlyOnce() for each copy. The copies are kept in
 * instanceObjects so that Clear() can remove them.
 */
#include "game/presentation/flights/MoveWithCurve.h"

namespace com::brenk::merge_game {

REGISTER(MoveWithCurve)

void MoveWithCurve::Init(int InitObjects) {
    // Also becomes the batch size of later DefaultAnimation() calls.
    initObjects = InitObjects;
    Clear();
    for (int i = 0; i < initObjects; ++i) {
        GameObject& copy = foodobject.CopyInactive(&object);
        copy.SetPosition(startPoss->Position());
        if (auto* image = picture ? copy.Get<Image>() : nullptr) image->picture = picture;
        instanceObjects.push_back(copy);
    }
}

// The flights go with their copies.
void MoveWithCurve::Clear() {
    // Stops the old flights before their copies go, so a replaced batch doesn't call its callback.
    StopRoutines();
    for (auto& copy : std::exchange(instanceObjects, {}))
        if (copy) copy->Destroy();
}

void MoveWithCurve::Animate(int InitObjects, vec3 endposition, Callback OnAnimationComplete) {
    Init(InitObjects);
    Start(Launch(endposition, std::move(OnAnimationComplete)));
}

void MoveWithCurve::DefaultAnimation(Callback OnAnimationComplete) {
    if (endPos) Animate(initObjects, endPos->Position(), std::move(OnAnimationComplete));
}

void MoveWithCurve::InitObjectsAnimation(int InitObjects) {
    if (endPos) Animate(InitObjects, endPos->Position());
}

Routine MoveWithCurve::Launch(vec3 to, Callback whenAllLanded) {
    const auto batch = instanceObjects;
    for (const auto& copy : batch) {
        copy->SetActive(true);
        // Only the last copy carries the callback; FlyOnce() calls whatever it gets, so an empty
        // Callback must be callable.
        Start(FlyOnce(copy, to, copy == batch.back() ? whenAllLanded : Callback()));
        co_await Seconds(interval);
    }
}

Routine MoveWithCurve::FlyOnce(Ref<GameObject> copy, vec3 to, Callback whenLanded) {
    co_await Fly(copy, time, ByBend(startPoss->Position(), to), startSize);
    if (copy) copy->Destroy();
    if (useOnPlaceAnimation) Pulse(endPos);
    whenLanded();
}

}  // namespace com::brenk::merge_game
