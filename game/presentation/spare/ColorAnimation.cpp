/*
 * Tints a picture by a tween and puts back the colour noted beforehand. The world's picture gets
 * it back on each stop, the UI's only when switched off.
 */
#include "game/presentation/spare/ColorAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ColorAnimation)
REGISTER(ImageAnimation)

// --- In the world ---

void ColorAnimation::OnCreated() {
    // Must come first: the next lines use the renderer it finds.
    SetCloudRender();
    startColor = spriteRenderer->color;
    if (playOnAwake) StartAnimation();
}

void ColorAnimation::OnActivated() {
    if (!playOnEnable) return;
    startColor = spriteRenderer->color;
    StartAnimation();
}

void ColorAnimation::OnDeactivated() {
    if (playOnEnable) StopAnimation();
}

void ColorAnimation::StopAnimation() {
    // Killed first, so that the tween can't write over the restored colour.
    tween.Kill();
    if (spriteRenderer) spriteRenderer->color = startColor;
}

void ColorAnimation::SetCloudRender() {
    if (!spriteRenderer) spriteRenderer = object.Get<SpriteRenderer>();
}

// --- In the UI ---

void ImageAnimation::OnCreated() {
    if (playOnAwake) StartAnimation();
}

void ImageAnimation::OnActivated() {
    startColor = imageAnimation->color;
    if (playOnEnable) StartAnimation();
}

void ImageAnimation::OnDeactivated() {
    // Stops the tween whatever began it, unlike `ColorAnimation`, which asks `playOnEnable`.
    StopAnimation();
    if (imageAnimation) imageAnimation->color = startColor;
}

}  // namespace com::brenk::merge_game
