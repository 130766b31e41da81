#include "game/presentation/spare/PopUpAnimation.h"

#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(PopUpAnimation)

void PopUpAnimation::OnCreated() {
    if (ViewObject) endPos = Rect::PlaceOf(*ViewObject);
}

Routine PopUpAnimation::Open() {
    SoundManager::Play(SFXType::PopupIn);
    if (!ViewObject) co_return;
    co_await Progress(InSpeed, [this](float p) { Pose(yCurve(p), p * 1.3f); });
    ViewObject->SetLocalPosition(endPos);
}

// The panel ends where it stands when it is open: the view is switched off in the same frame.
Routine PopUpAnimation::Close() {
    if (!ViewObject) co_return;
    co_await Progress(OutSpeed, [this](float p) { Pose(yCurve(1 - p), 1 - p); });
    ViewObject->SetLocalPosition(endPos);
}

void PopUpAnimation::Pose(float part, float alpha) {
    ViewObject->SetLocalPosition(Blend(startPos, endPos, part));
    if (cg) cg->alpha = Clamp01(alpha);
}

}  // namespace com::brenk::merge_game
