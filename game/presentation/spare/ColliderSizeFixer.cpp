/*
 * Fits the collider once, at start; later changes of the rectangle don't reach it.
 */
#include "game/presentation/spare/ColliderSizeFixer.h"

namespace com::brenk::merge_game {

REGISTER(ColliderSizeFixer)
REGISTER(CollierEnterExitEvent)

void ColliderSizeFixer::OnStarted() {
    const vec2 own = boxCollider->Size(), around = rectTransform->Size() - vec2(widthOffSet, heightOffset);
    // A rectangle 200 wide with an offset of 20 gives 180.
    boxCollider->SetSize({fixWidth ? own.x : around.x, fixHeight ? own.y : around.y, 0});
}

}  // namespace com::brenk::merge_game
