/*
 * Takes the rest height and scale once, at creation, and poses the sprite from the config's curves
 * as each cycle advances. A delayed start and a plain one share `run`, so either replaces the
 * other.
 */
#include "game/presentation/inplace/IdleMoveAnimation.h"

namespace com::brenk::merge_game {

REGISTER(IdleMoveAnimation)

void IdleMoveAnimation::OnCreated() {
    startY = Rect::PlaceOf(*SpriteObject).y;
    scale = object.LocalScale();
}

void IdleMoveAnimation::OnActivated() { isDelayApplicable ? startAnimationWithDelay() : StartAnimation(); }

Routine IdleMoveAnimation::PlayLater() {
    co_await Seconds(Random::Part());
    co_await Play();
}

Routine IdleMoveAnimation::Play() {
    if (!config) co_return;
    do co_await Progress(config->time, [this](float p) { Pose(p); });
    while (config->isLooping);
}

void IdleMoveAnimation::Pose(float progress) {
    // With `startY` 10 and `yOffaset` 4, a curve value of 0.5 gives 12.
    SpriteObject->SetLocalPosition({0, startY + yOffaset * config->moveCurve(progress), 0});
    scale.x = config->scaleCurveX(progress);
    scale.y = config->scaleCurveY(progress);
    if (!isIgnoreScale) SpriteObject->SetLocalScale(scale);
}

}  // namespace com::brenk::merge_game
