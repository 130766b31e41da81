#pragma once

#include "game/core/entrances/BaseUiAnimation.h"

namespace com::brenk::merge_game {

// A panel slides in from below and out again, in game time.
class PopUpAnimation : public BaseUiAnimation {
public:
    void OnCreated() override;

    FIELDS_OF(BaseUiAnimation, ViewObject, startPos, cg, yCurve, InSpeed, OutSpeed)

protected:
    Routine Open() override;
    Routine Close() override;

private:
    void Pose(float part, float alpha);

    Ref<GameObject> ViewObject;
    vec3 startPos{0, -930, 0};
    vec3 endPos{0};  // where the panel stands when it is open
    Ref<Group> cg;
    Curve yCurve = Ease::OutCubic;
    float InSpeed = 0.4f;  // in seconds, as is the next one
    float OutSpeed = 0.15f;
};

}  // namespace com::brenk::merge_game
