#include "game/presentation/hud/HudButton.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/hud/MainView.h"

namespace com::brenk::merge_game {

REGISTER(HudButton)

void HudButton::OnCreated() {
    const auto* hud = object.GetAbove<MainView>();
    if ((hud && hud->showsAllButtons) || GameplayUIManager::Instance->FindView(view)) return;
    object.SetActive(false);
    object.Destroy();
}

}  // namespace com::brenk::merge_game
