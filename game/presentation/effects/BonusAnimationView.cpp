#include "game/presentation/effects/BonusAnimationView.h"

#include "game/core/catalogue/ObjectPool.h"

namespace com::brenk::merge_game {

REGISTER(BonusAnimationView)

void BonusAnimationView::StartAnimation(int pointsCount, float wait) {
    textRewardCount->text = Text("Merge ", pointsCount, " BONUS !");
    object.SetActive(true);
    Start(Grow(wait));
}

Routine BonusAnimationView::Grow(float wait) {
    object.SetLocalScale(vec3(0));
    co_await Seconds(wait);
    co_await Progress(animationTime, [this](float t) {
        object.SetLocalPosition({0, 0.5f * Clamp01(curveMotion(t)), 0});
        object.SetLocalScale(vec3(scaleCurve(t)));
    });
    ObjectPool::Recycle(object);
}

}  // namespace com::brenk::merge_game
