#include "game/board/clouds/CloudAnimation.h"

#include "game/board/cells/AreaManager.h"

namespace com::brenk::merge_game {

REGISTER(CloudAnimation)

// --- Parting ---

void CloudAnimation::StartCloudFadeOutAnimation() {
    isFading = true;
    SetCloudSortingLayer();
    HideBlinkingCloud();
    for (auto& badge : listTransformLockObjects) ScaleTo(badge, 0, 0.45f);
    for (size_t i = 0; i < listCloudConfig.size(); ++i) {
        const auto& bunch = listCloudConfig[i].listSpriteCloudBunch;
        for (const auto& cloud : bunch)
            Start(Fade(cloud, animationWaitTime * float(i), i + 1 == listCloudConfig.size() && cloud == bunch.back()));
    }
}

Routine CloudAnimation::Fade(Ref<SpriteRenderer> cloud, float delay, bool isLast) {
    co_await Seconds(delay);
    const vec3 size = cloud->object.LocalScale();
    co_await Progress(animationTime, [=, this](float t) {
        cloud->color = Color::White.WithAlpha(1 - 0.5f * Clamp01(t));
        cloud->object.SetLocalScale(size * scaleCurve(t));
    });
    if (isLast) object.SetActive(false);
}

void CloudAnimation::SetCloudSortingLayer() {
    for (auto& bunch : listCloudConfig)
        for (auto& cloud : bunch.listSpriteCloudBunch) cloud->layer = SortingLayer::PickItem;
}

// --- Blinking ---

void CloudAnimation::PlayBlinkAnimation() {
    AreaManager::Instance->DeactivateShineCloud();
    startBlinkingAnimation();
}

void CloudAnimation::startBlinkingAnimation() { blink.StartOnce(Blink()); }

Routine CloudAnimation::Blink() {
    if (blinkingCloud) blinkingCloud->SetActive(true);
    co_await Seconds(5);
    HideBlinkingCloud();
}

void CloudAnimation::HideBlinkingCloud() {
    if (blinkingCloud) blinkingCloud->SetActive(false);
}

}  // namespace com::brenk::merge_game
