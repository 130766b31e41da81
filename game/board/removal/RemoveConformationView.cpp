/*
 * Shows a picture of the item at stake and keeps the caller's action, which runs on a yes, just
 * before the window hides.
 */
#include "game/board/removal/RemoveConformationView.h"

#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

REGISTER(RemoveConformationView)
REGISTER(RemoveUsePopUp)

void RemoveConformationView::Show(int itemId, int level, Callback onYes) {
    itemImage->picture = ResourceManager::Instance->GetItemRender(itemId, level);
    yesAction = std::move(onYes);
    Show();
}

void RemoveConformationView::OnYesButtonClick() {
    yesAction();
    Hide();
}

}  // namespace com::brenk::merge_game
