#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Something that takes on another colour, once or over and over.
class TintAnimation : public Component {
public:
    FIELDS_OF(Component, time, playOnAwake, playOnEnable, loop, endColor, curve)

protected:
    template <class Drawn> void Tint(Drawn& drawn) {
        tween.Kill();
        tween = ColorTo(drawn, endColor, time).With(curve);
        if (loop) tween.Loop();
    }

    float time = 1;
    bool playOnAwake = false;
    bool playOnEnable = false;
    bool loop = false;
    Color endColor;
    Curve curve;
    Color startColor;
    Tween tween;
};

// A picture in the world that is tinted. It has its own colour again when it stops.
class ColorAnimation : public TintAnimation {
public:
    void StartAnimation() { Tint(*spriteRenderer); }
    void StopAnimation();
    void SetCloudRender();  // its own object's picture, unless another one is set

    void OnCreated() override;
    void OnActivated() override;
    void OnDeactivated() override;
    void OnDestroyed() override { tween.Kill(); }

    FIELDS_OF(TintAnimation, spriteRenderer)
    OPERATIONS(StartAnimation, StopAnimation)

private:
    Ref<SpriteRenderer> spriteRenderer;
};

// A picture of the UI that is tinted. It has its own colour again when it is switched off.
class ImageAnimation : public TintAnimation {
public:
    void StartAnimation() { Tint(*imageAnimation); }
    void StopAnimation() { tween.Kill(); }

    void OnCreated() override;
    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(TintAnimation, imageAnimation)
    OPERATIONS(StartAnimation, StopAnimation)

private:
    Ref<Image> imageAnimation;
};

}  // namespace com::brenk::merge_game
