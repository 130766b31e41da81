/*
 * Finds its target view once at start and, if there is one, polls its news count four times a
 * second to keep badge and number current.
 */
#include "game/core/views/ViewButton.h"

#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(ViewButton)

void ViewButton::OnStarted() {
    opened = GameplayUIManager::Instance->GetView(view);
    if (opened) Start(ShowNews());
}

void ViewButton::Open() {
    if (opened) opened->Show();
}

Routine ViewButton::ShowNews() {
    for (;;) {
        const int count = opened->NewsCount();
        badge->SetActive(count > 0);
        number->text = Text(count);
        co_await Seconds(0.25f);
    }
}

}  // namespace com::brenk::merge_game
