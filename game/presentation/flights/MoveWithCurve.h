#pragma once

#include "game/presentation/flights/CurveMover.h"

namespace com::brenk::merge_game {

// Lets a batch of copies fly one after the other, and tells when the last one lands. A new batch replaces the old one.
class MoveWithCurve : public CurveMover {
public:
    Picture picture;  // of the copies, in place of their own

    void Init(int InitObjects);
    void Animate(int InitObjects, vec3 endposition, Callback OnAnimationComplete = {});
    void DefaultAnimation(Callback OnAnimationComplete);  // these two fly to the end marker, if there is one
    void InitObjectsAnimation(int InitObjects);

    void OnDeactivated() override { Clear(); }

    FIELDS_OF(CurveMover, foodobject, startPoss, initObjects, interval, time)
    OPERATIONS(InitObjectsAnimation)

private:
    void Clear();
    Routine Launch(vec3 to, Callback whenAllLanded);
    Routine FlyOnce(Ref<GameObject> copy, vec3 to, Callback whenLanded);

    Template foodobject;
    Ref<GameObject> startPoss;
    int initObjects = 1;    // how many copies a batch has unless the caller says so
    float interval = 0.1f;  // seconds between two of them
    float time = 0.5f;      // seconds that one flies
    std::vector<Ref<GameObject>> instanceObjects;
};

}  // namespace com::brenk::merge_game
