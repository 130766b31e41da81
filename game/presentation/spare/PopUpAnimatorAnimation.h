#pragma once

#include "game/core/entrances/BaseUiAnimation.h"

namespace com::brenk::merge_game {

// Leaves showing and hiding to two authored clips, in game time.
class PopUpAnimatorAnimation : public BaseUiAnimation {
public:
    float sizeofAnimationClip = 0;  // how long hiding takes
    std::string inAnimation = "InAnimation";
    std::string outAnimation = "OutAnimation";

    void PlayInAnimation();
    void PlayOutAnimation();

    FIELDS_OF(BaseUiAnimation, sizeofAnimationClip, inAnimation, outAnimation, PopUpAnimator)
    OPERATIONS(PlayInAnimation, PlayOutAnimation)

protected:
    Routine Open() override;
    Routine Close() override;

private:
    Ref<Animator> PopUpAnimator;
};

}  // namespace com::brenk::merge_game
