#pragma once

#include "game/core/text/MergeLocalization.h"

namespace com::brenk::merge_game {

// Praises a large merge, over the item that came of it. It goes back to its pool when it has run.
class BonusAnimationView : public Component {
public:
    void StartAnimation(int pointsCount, float wait);

    FIELDS_OF(Component, curveMotion, scaleCurve, animationTime, textRewardCount)

private:
    Routine Grow(float wait);

    Curve curveMotion;
    Curve scaleCurve;
    float animationTime = 1;
    Ref<LocalizedLabel> textRewardCount;
};

}  // namespace com::brenk::merge_game
