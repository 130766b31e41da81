/*
 * Keeps a pool of inactive copies of a template and sends free ones from the start object towards
 * the end object. A copy's active flag marks it as busy: Animate() takes the first inactive one,
 * and FlyOnce() switches it off after landing, which frees it.
 */
#include "game/presentation/spare/LearpWithCurve.h"

namespace com::brenk::merge_game {

REGISTER(LearpWithCurve)

void LearpWithCurve::OnActivated() {
    if (isInitObjectsOnEnable) FillPool();
}

void LearpWithCurve::OnDeactivated() {
    if (isEmptyPoolOnDisable) EmptyPool();
}

void LearpWithCurve::FillPool() {
    EmptyPool();
    for (int i = 0; i < initObjects; ++i) {
        GameObject& copy = objectToAnimate.CopyInactive(&object);
        copy.SetPosition(startPos->Position());
        instanceObjects.push_back(copy);
    }
}

void LearpWithCurve::EmptyPool() {
    // The member list is emptied before the first copy is destroyed, so nothing can find a dying
    // copy in it.
    for (auto& copy : std::exchange(instanceObjects, {}))
        if (copy) copy->Destroy();
}

void LearpWithCurve::Animate() {
    for (auto& copy : instanceObjects) {
        if (!copy || copy->IsActive()) continue;
        copy->SetActive(true);
        Start(FlyOnce(copy));
        return;
    }
}

void LearpWithCurve::FunctionCall() { Start(LaunchAll()); }

Routine LearpWithCurve::LaunchAll() {
    for (int i = 0; i < AnimateObjects; ++i) {
        // With no free copy this does nothing: the launch is dropped, not queued.
        Animate();
        co_await NextFrame();
    }
}

Routine LearpWithCurve::FlyOnce(Ref<GameObject> copy) {
    co_await Fly(copy, speed, ByBend(startPos->Position(), endPos->Position()), startSize);
    if (useOnPlaceAnimation) co_await Pulse(copy);
    if (copy) copy->SetActive(false);
}

}  // namespace com::brenk::merge_game
