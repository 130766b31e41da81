#include "game/hud/ShovelButton.h"

#include "game/board/removal/ItemRemoveHelper.h"
#include "game/board/removal/RemoveConformationView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

REGISTER(ShovelButton)

void ShovelButton::OnPointerDown(const Pointer&) { ItemRemoveHelper::Instance->ResetShovelPosition(); }
// What a lesson is about must not be dug up.
void ShovelButton::OnDragStart(const Pointer&) {
    if (IsHeldByLesson()) return;
    ItemRemoveHelper::Instance->SetEnableRemove(true);
}

// If no shovel was dragged out, the things that it could dig up stop glowing. One that is out is put away by the board.
void ShovelButton::OnPointerUp(const Pointer&) {
    if (!ItemRemoveHelper::Instance->isRemoveEnable) ItemRemoveHelper::Instance->SetEnableRemove(false);
}

void ShovelButton::OnRemoveItemButtonClick() {
    ItemRemoveHelper::Instance->SetEnableRemove(false);
    GameplayUIManager::Instance->ShowView<RemoveUsePopUp>();
}

}  // namespace com::brenk::merge_game
