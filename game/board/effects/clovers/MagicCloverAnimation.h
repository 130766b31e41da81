#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

class BaseCell;

// Clovers fly out to cells that are healed: one to the first cell, from there two to the next ones, and so on. A cell
// shows that it is free when its clover lands.
class MagicCloverAnimation : public Component {
public:
    void PlayMagicCloverAnimation(GameObject& startCell, const std::vector<BaseCell*>& endCells, Callback onFinished);

    FIELDS_OF(Component, animationObject, _animationTime, midPointOffset)

private:
    struct Target {
        Ref<BaseCell> cell;  // may be gone when its clover lands
        vec3 place{0};
    };

    Routine FlyAll(vec3 start, std::vector<Target> targets, Callback onFinished);
    Routine FlyOne(vec3 from, Target target);

    Template animationObject;
    float _animationTime = 0.5f;  // of each clover
    vec3 midPointOffset{0};       // lifts the middle of each flight
};

// Starts each `MagicCloverAnimation` in a copy of its own, which goes when all its clovers have landed.
class MagicCloverAnimationHendler : public Component {
public:
    void PlayMagicCloverAnimation(GameObject& startCell, const std::vector<BaseCell*>& endcells, Callback onFinished);

    FIELDS_OF(Component, _magicCloverAnimationPrefab)

private:
    Template _magicCloverAnimationPrefab;
};

// One clover from the pool that flies along a curve, each time another one.
class MagicCloverAnim : public Component {
public:
    void StartAnimation(vec3 start, vec3 end, Callback onAnimationComplete = {});

    FIELDS_OF(Component, TrailObject, speed, bellCurve, XbellCurve, moveCurve, scaleCurve)

private:
    Routine Fly(vec3 start, vec3 end, Callback onAnimationComplete);

    Ref<GameObject> TrailObject;
    float speed = 6;                // a second
    std::vector<Curve> bellCurve;   // how high it is lifted on its way
    std::vector<Curve> XbellCurve;  // and how far it sways aside
    Curve moveCurve;
    Curve scaleCurve;
};

}  // namespace com::brenk::merge_game
