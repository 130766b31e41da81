/*
 * Tells a quick click from a longer press with a delayed call that does nothing itself: while it
 * waits, a release still counts.
 */
#include "game/board/input/ColliderEvents.h"

#include "game/board/input/InputManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/ui/EventSystemHelper.h"

namespace com::brenk::merge_game {

REGISTER(ColliderClickEvent)

void ColliderClickEvent::OnPress() {
    // Cancelled before the checks, so a press over the UI leaves no earlier click waiting.
    click.Cancel();
    if (EventSystemHelper::IsPointerOverUIObject() || InputManager::RaycastBlock()) return;
    click = DelayInGameTime(0.1f, {this, [] {}});
}

void ColliderClickEvent::OnRelease() {
    // Let go after 0.05 s it clicks; after 0.2 s the call has run out.
    if (!click.IsWaiting()) return;
    click.Cancel();
    clickEvent();
    SoundManager::Play(SFXType::Tap);
}

}  // namespace com::brenk::merge_game
