/*
 * Gives the picture a material of its own at activation, then slides the band across it in an
 * endless routine. Without a sprite or image `material` stays null, and the routine ends at once.
 */
#include "game/presentation/inplace/ObjectShineAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ObjectShineAnimation)

void ObjectShineAnimation::OnActivated() {
    SetMaterial();
    Start(Shine());
}

void ObjectShineAnimation::SetMaterial() {
    const auto takeCopy = [this](std::shared_ptr<Material>& shared) {
        // Picture and component hold the same copy, so what `Shine` writes shows on the picture.
        shared = material = std::make_shared<Material>(shared ? *shared : Material());
    };
    if (auto* sprite = object.Get<SpriteRenderer>())
        takeCopy(sprite->material);
    else if (auto* image = object.Get<Image>())
        takeCopy(image->material);
}

Routine ObjectShineAnimation::Shine() {
    while (material) {
        material->distortStrength = distortion;
        material->strength = strength;
        co_await RealProgress(
            speed, [this](float p) { material->slide = Blend(positionRange.x, positionRange.y, motionCurve(p)); });
        co_await RealSeconds(delayTime);
    }
}

}  // namespace com::brenk::merge_game
