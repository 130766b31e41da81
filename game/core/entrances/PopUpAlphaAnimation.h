#pragma once

#include "game/core/entrances/BaseUiAnimation.h"

namespace com::brenk::merge_game {

// A popup grows while it fades in.
class PopUpAlphaAnimation : public BaseUiAnimation {
public:
    void OnCreated() override;

    FIELDS_OF(BaseUiAnimation, ViewObject, startScale, cg, scaleCurve, completeImmediately)

protected:
    Routine Open() override;
    Routine Close() override;

private:
    void Pose(float progress);

    Ref<GameObject> ViewObject;
    vec3 startScale{0};
    vec3 endScale{1};
    Ref<Group> cg;
    Curve scaleCurve;
    bool completeImmediately = false;  // the view need not wait for it
};

}  // namespace com::brenk::merge_game
