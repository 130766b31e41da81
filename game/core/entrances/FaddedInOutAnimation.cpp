/*
 * Fades a panel's alpha over 0.35 real seconds.
 */
#include "game/core/entrances/FaddedInOutAnimation.h"

namespace com::brenk::merge_game {

REGISTER(FaddedInOutAnimation)

Routine FaddedInOutAnimation::Fade(bool isIn) {
    // Switched before the fade, so a leaving panel lets touches through at once.
    canvasGroup->blocksRays = isIn;
    co_await RealProgress(0.35f, [=, this](float p) { canvasGroup->alpha = Clamp01(isIn ? p : 1 - p); });
}

}  // namespace com::brenk::merge_game
