#include "game/presentation/effects/BonusAnimationView.h"

#include "game/core/catalogue/ObjectPool.h"
#include "game/presentation/effects/FreeRoom.h"

namespace com::brenk::merge_game {

REGISTER(BonusAnimationView)

void BonusAnimationView::StartAnimation(int pointsCount, float wait) {
    textRewardCount->SetParameter(0, Text(pointsCount));
    object.SetActive(true);
    Start(Grow(wait));
}

// All of the text can be read, also over an item at the edge of the screen.
Routine BonusAnimationView::Grow(float wait) {
    object.SetLocalScale(vec3(0));
    co_await Seconds(wait);
    co_await Progress(animationTime, [this](float t) {
        object.SetLocalPosition({0, 0.5f * Clamp01(curveMotion(t)), 0});
        object.SetLocalScale(vec3(scaleCurve(t)));
        object.SetPosition(object.Position() + WayToFreeRoom(*Rect::Of(textRewardCount->object)));
    });
    ObjectPool::Recycle(object);
}

}  // namespace com::brenk::merge_game
