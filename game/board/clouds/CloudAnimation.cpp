/*
 * Fades the clouds over an opening area with one routine per cloud, each bunch setting out
 * animationWaitTime after the one before. The last cloud of the last bunch switches the whole
 * cover off, which also resets isFading. SecondsUntilSeen reckons with the same times, so it has
 * to change along with the fade.
 */
#include "game/board/clouds/CloudAnimation.h"

#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(CloudAnimation)

void CloudAnimation::StartCloudFadeOutAnimation() {
    constexpr float kSecondsToLook = 1.4f;  // at the new land
    isFading = true;
    // SecondsToPart subtracts 1 from the unsigned size, so it mustn't be asked about an empty
    // list. Three bunches with both times at 1 give 3 seconds, and 4.4 with the look.
    if (!listCloudConfig.empty()) GameplayUIManager::LetSee(SecondsToPart() + kSecondsToLook);
    SetCloudSortingLayer();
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
        // Alpha only falls from 1 to 0.5; the rest is left to scaleCurve.
        cloud->color = Color::White.WithAlpha(1 - 0.5f * Clamp01(t));
        cloud->object.SetLocalScale(size * scaleCurve(t));
    });
    if (isLast) object.SetActive(false);
}

// The nearest cloud is small by then.
float CloudAnimation::SecondsUntilSeen(vec3 place) const {
    constexpr float kSmall = 0.6f;  // of its time
    float nearest = std::numeric_limits<float>::max();
    size_t turn = 0;
    for (size_t i = 0; i < listCloudConfig.size(); ++i)
        for (const auto& cloud : listCloudConfig[i].listSpriteCloudBunch)
            if (const float way = Distance(place, cloud->object.Position()); way < nearest) nearest = way, turn = i;
    // With both times at 1, a nearest cloud in the third bunch gives 2 + 0.6 = 2.6 seconds.
    return animationWaitTime * float(turn) + animationTime * kSmall;
}

void CloudAnimation::SetCloudSortingLayer() {
    for (auto& bunch : listCloudConfig)
        for (auto& cloud : bunch.listSpriteCloudBunch) cloud->layer = SortingLayer::PickItem;
}

}  // namespace com::brenk::merge_game
