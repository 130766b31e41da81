/*
 * Opens the InfoView with this button's own title and message; where there is no such view, a
 * press does nothing.
 */
#include "game/hud/InfoButton.h"

#include "game/core/popups/InfoView.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(InfoButton)

void InfoButton::OnPressed() {
    if (auto* view = GameplayUIManager::Find<InfoView>()) view->Show(title, message, true);
}

}  // namespace com::brenk::merge_game
