/*
 * Scales a view along a curve while its group fades; hiding runs the same poses backwards, in 0.35
 * instead of 0.45 seconds.
 */
#include "game/core/entrances/PopUpAlphaAnimation.h"

#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(PopUpAlphaAnimation)

void PopUpAlphaAnimation::OnCreated() {
    // The scale at creation is the size it grows to.
    if (ViewObject) endScale = ViewObject->LocalScale();
}

Routine PopUpAlphaAnimation::Open() {
    SoundManager::Play(SFXType::PopupIn);
    // Takes the callback now, so the end of the routine doesn't call it again.
    if (completeImmediately) Done();
    if (ViewObject) co_await RealProgress(0.45f, [this](float p) { Pose(p); });
}

Routine PopUpAlphaAnimation::Close() {
    if (completeImmediately) Done();
    if (ViewObject) co_await RealProgress(0.35f, [this](float p) { Pose(1 - p); });
}

void PopUpAlphaAnimation::Pose(float progress) {
    ViewObject->SetLocalScale(Blend(startScale, endScale, scaleCurve(progress)));
    if (cg) cg->alpha = Clamp01(progress);
}

}  // namespace com::brenk::merge_game
