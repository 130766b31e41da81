#include "game/board/input/ColliderEvents.h"

#include "game/board/input/InputManager.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/ui/EventSystemHelper.h"

namespace com::brenk::merge_game {

REGISTER(ColliderClickEvent)
REGISTER(CollierEnterExitEvent)
REGISTER(ColliderSizeFixer)

void ColliderClickEvent::OnPress() {
    click.Cancel();
    if (EventSystemHelper::IsPointerOverUIObject() || InputManager::RaycastBlock()) return;
    click = DelayInGameTime(0.1f, {this, [] {}});
}

void ColliderClickEvent::OnRelease() {
    if (!click.IsWaiting()) return;
    click.Cancel();
    clickEvent();
    SoundManager::Play(SFXType::Tap);
}

void ColliderSizeFixer::OnStarted() {
    const vec2 own = boxCollider->Size(), around = rectTransform->Size() - vec2(widthOffSet, heightOffset);
    boxCollider->SetSize({fixWidth ? own.x : around.x, fixHeight ? own.y : around.y, 0});
}

}  // namespace com::brenk::merge_game
