#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// "+ 5 coins", rising from an item. It goes back to its pool when it has run.
class PointsAnimationView : public Component {
public:
    void StartAnimation(const std::string& icon, int pointsCount, float wait);

    FIELDS_OF(Component, curveMotion, alphaMotion, animationTime, textRewardCount)

private:
    Routine Rise(float wait);

    Curve curveMotion;
    Curve alphaMotion;
    float animationTime = 1;
    Ref<Label> textRewardCount;
};

}  // namespace com::brenk::merge_game
