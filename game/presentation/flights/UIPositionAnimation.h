#pragma once

#include "game/presentation/inplace/PunchAnimation.h"

namespace com::brenk::merge_game {

// An icon that bursts out of a place on the screen, flies to where it is counted, and is gone.
class UIPositionAnimation : public Component {
public:
    // `pos` is a point of the screen from (0, 0) to (1, 1), `rediusPos` how far the burst throws the icon in the world.
    void SetTarget(Rect& target) { targetRect = target; }
    void PlayAnimation(float wait, float time, vec3 pos, vec3 rediusPos);

    FIELDS_OF(Component, myRect, targetRect, animationCurve, xOffsetCurve, blastAnimationCurve, scaleAnimationCurve,
              animationTitleBar)

private:
    Routine Burst(float wait, vec3 by);
    Routine FlyHome(float wait, float time);

    Ref<Rect> myRect;
    Ref<Rect> targetRect;
    Curve animationCurve;
    Curve xOffsetCurve = Curve({{0, 1}});  // a factor on x along the way; 1 is straight
    Curve blastAnimationCurve;
    Curve scaleAnimationCurve;
    Ref<PunchScaleAnimationTitleBar> animationTitleBar;
};

}  // namespace com::brenk::merge_game
