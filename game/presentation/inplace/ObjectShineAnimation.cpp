#include "game/presentation/inplace/ObjectShineAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ObjectShineAnimation)

void ObjectShineAnimation::OnActivated() {
    if (isGroupAnimation) return;
    SetMaterial();
    DoAnim();
}

void ObjectShineAnimation::SetMaterial() {
    const auto takeCopy = [this](std::shared_ptr<Material>& shared) {
        shared = material = std::make_shared<Material>(shared ? *shared : Material());
    };
    const GameObject& drawn = target ? *target : object;
    if (auto* sprite = drawn.Get<SpriteRenderer>())
        takeCopy(sprite->material);
    else if (auto* image = drawn.Get<Image>())
        takeCopy(image->material);
}

Routine ObjectShineAnimation::StartAnimation() {
    if (!material) co_return;
    do {
        material->distortStrength = distortion;
        material->strength = strength;
        co_await RealProgress(
            speed, [this](float p) { material->slide = Blend(positionRange.x, positionRange.y, motionCurve(p)); });
        if (!isGroupAnimation) co_await RealSeconds(delayTime);
    } while (!isGroupAnimation);
}

}  // namespace com::brenk::merge_game
