/*
 * Switches the icons of a badge, whose rays serve both the red icon and the tick.
 */
#include "game/core/popups/ExclamationMarkAnimationView.h"

namespace com::brenk::merge_game {

REGISTER(ExclamationMarkAnimationView)

void ExclamationMarkAnimationView::ShowRedNotificationIcon(bool canActive) {
    // A visible tick keeps the rays on when the red icon goes.
    const bool isDone = imageRightTick && imageRightTick->object.IsActive();
    if (gameObjectRays) gameObjectRays->SetActive(isDone || canActive);
    if (gameObjectNotificationIcon) gameObjectNotificationIcon->SetActive(canActive);
}

void ExclamationMarkAnimationView::ShowRightNotificationIcon(bool canActive) {
    if (gameObjectRays) gameObjectRays->SetActive(canActive);
    if (imageRightTick) imageRightTick->object.SetActive(canActive);
}

}  // namespace com::brenk::merge_game
