/*
 * Registers the view and places a celebration burst, if there is a template.
 */
#include "game/presentation/effects/VFXView.h"

namespace com::brenk::merge_game {

REGISTER(VFXView)

void VFXView::Celebrate(vec2 at) {
    if (claimBurst) claimBurst.Copy(&object).SetPosition(vec3(at * Screen::Size(), 0));
}

}  // namespace com::brenk::merge_game
