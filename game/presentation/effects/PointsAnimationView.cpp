/*
 * Shows a reward text that waits unseen, then moves and fades by two curves and returns to the
 * pool.
 */
#include "game/presentation/effects/PointsAnimationView.h"

#include "game/core/catalogue/ObjectPool.h"

namespace com::brenk::merge_game {

REGISTER(PointsAnimationView)

void PointsAnimationView::StartAnimation(const std::string& icon, int pointsCount, float wait) {
    textRewardCount->text = Text("+", icon, pointsCount);
    // Transparent during the wait; after it, alphaMotion sets the alpha.
    textRewardCount->color = Color::White.WithAlpha(0);
    object.SetActive(true);
    Start(Rise(wait));
}

Routine PointsAnimationView::Rise(float wait) {
    co_await Seconds(wait);
    co_await Progress(animationTime, [this](float t) {
        // The clamp keeps the rise within one local unit.
        object.SetLocalPosition({0, Clamp01(curveMotion(t)), 0});
        textRewardCount->color.a = Clamp01(alphaMotion(t));
    });
    ObjectPool::Recycle(object);
}

}  // namespace com::brenk::merge_game
