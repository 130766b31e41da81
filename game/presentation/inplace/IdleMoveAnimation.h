#pragma once

#include "game/presentation/inplace/LoopingAnimation.h"

namespace com::brenk::merge_game {

// How things bob up and down while nobody touches them; all that name the same file do it alike.
struct IdleAnimationConfig {
    float time = 1;
    bool isLooping = true;
    Curve moveCurve = Curve({{0, 0}});  // from the rest height to the top of the bob
    Curve scaleCurveX = Curve({{0, 1}});
    Curve scaleCurveY = Curve({{0, 1}});
    FIELDS(time, isLooping, moveCurve, scaleCurveX, scaleCurveY)
};

// Something bobs up and down and squashes a little.
class IdleMoveAnimation : public LoopingAnimation {
public:
    IdleMoveAnimation() { isPlayOnEnable = true; }

    Ref<GameObject> SpriteObject;
    float yOffaset = 0;  // how high it bobs
    std::shared_ptr<IdleAnimationConfig> config;
    bool isDelayApplicable = false;  // begins up to a second later, so that not all bob alike
    bool isIgnoreScale = false;

    void startAnimationWithDelay() { run.Restart(PlayLater()); }

    void OnCreated() override;
    void OnActivated() override;

    FIELDS_OF(LoopingAnimation, SpriteObject, yOffaset, config, isDelayApplicable, isIgnoreScale)
    OPERATIONS(startAnimationWithDelay)

protected:
    Routine Play() override;

private:
    Routine PlayLater();
    void Pose(float progress);

    float startY = 0;
    vec3 scale{1};
};

}  // namespace com::brenk::merge_game
