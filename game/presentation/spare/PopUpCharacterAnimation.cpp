/*
 * Moves a panel vertically and a character horizontally by one shared curve, in both directions.
 */
#include "game/presentation/spare/PopUpCharacterAnimation.h"

#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(PopUpCharacterAnimation)

void PopUpCharacterAnimation::OnCreated() {
    if (ViewObject) endPos = Rect::PlaceOf(*ViewObject);
    if (characterObject) endposCharacter = Rect::PlaceOf(*characterObject);
}

Routine PopUpCharacterAnimation::Open() {
    SoundManager::Play(SFXType::PopupIn);
    // Needs both objects; if one is missing, the sound still plays but neither moves.
    if (CanMove()) co_await RealProgress(InSpeed, [this](float p) { Pose(yCurve(p)); });
}

Routine PopUpCharacterAnimation::Close() {
    // Runs the opening curve backwards, from 1 to 0.
    if (CanMove()) co_await RealProgress(OutSpeed, [this](float p) { Pose(yCurve(1 - p)); });
}

void PopUpCharacterAnimation::Pose(float part) {
    // Only y is blended: from -930 to 0, a part of 0.5 gives -465.
    ViewObject->SetLocalPosition({startPos.x, Blend(startPos.y, endPos.y, part), 0});
    characterObject->SetLocalPosition({Blend(startposCharacter.x, endposCharacter.x, part), endposCharacter.y, 0});
}

}  // namespace com::brenk::merge_game
