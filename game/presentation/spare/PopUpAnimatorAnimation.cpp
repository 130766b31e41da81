/*
 * Opens and closes a popup by playing one named animator clip for each direction.
 */
#include "game/presentation/spare/PopUpAnimatorAnimation.h"

namespace com::brenk::merge_game {

REGISTER(PopUpAnimatorAnimation)

Routine PopUpAnimatorAnimation::Open() {
    PlayInAnimation();
    co_await NextFrame();
}

Routine PopUpAnimatorAnimation::Close() {
    PlayOutAnimation();
    // The wait is not taken from the clip, so this length has to be kept equal to it.
    co_await Seconds(sizeofAnimationClip);
}

void PopUpAnimatorAnimation::PlayInAnimation() {
    if (PopUpAnimator) PopUpAnimator->Play(inAnimation);
}

void PopUpAnimatorAnimation::PlayOutAnimation() {
    if (PopUpAnimator) PopUpAnimator->Play(outAnimation);
}

}  // namespace com::brenk::merge_game
