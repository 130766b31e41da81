#pragma once

#include "game/core/entrances/BaseUiAnimation.h"

namespace com::brenk::merge_game {

// A panel rises while a character comes in from the side.
class PopUpCharacterAnimation : public BaseUiAnimation {
public:
    void OnCreated() override;

    FIELDS_OF(BaseUiAnimation, ViewObject, startPos, yCurve, characterObject, startposCharacter, InSpeed, OutSpeed)

protected:
    Routine Open() override;
    Routine Close() override;

private:
    bool CanMove() const { return ViewObject && characterObject; }
    void Pose(float part);

    Ref<GameObject> ViewObject;
    vec3 startPos{0, -930, 0};
    vec3 endPos{0};
    Curve yCurve = Ease::OutCubic;  // of both movements
    Ref<GameObject> characterObject;
    vec3 startposCharacter{-860, -20, 0};
    vec3 endposCharacter{0};
    float InSpeed = 0.4f;  // in seconds, as is the next one
    float OutSpeed = 0.15f;
};

}  // namespace com::brenk::merge_game
