#pragma once

#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

// Lets the copies of a fixed pool fly, over and over; one that has landed can fly again.
class LearpWithCurve : public CurveMover {
public:
    void FillPool();
    void EmptyPool();
    void Animate();       // one copy, if one is free
    void FunctionCall();  // `AnimateObjects` of them, one a frame
    void Stop() { StopRoutines(); }

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(CurveMover, objectToAnimate, startPos, initObjects, AnimateObjects, isInitObjectsOnEnable,
              isEmptyPoolOnDisable, speed)
    OPERATIONS(FillPool, EmptyPool, Animate, FunctionCall, Stop)

private:
    Routine LaunchAll();
    Routine FlyOnce(Ref<GameObject> copy);

    Template objectToAnimate;
    Ref<GameObject> startPos;
    int initObjects = 5;
    int AnimateObjects = 1;
    bool isInitObjectsOnEnable = true;
    bool isEmptyPoolOnDisable = true;
    float speed = 0.5f;  // seconds that one flies
    std::vector<Ref<GameObject>> instanceObjects;
};

}  // namespace com::brenk::merge_game
