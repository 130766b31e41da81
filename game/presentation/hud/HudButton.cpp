#include "game/presentation/hud/HudButton.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/presentation/hud/MainView.h"

namespace com::brenk::merge_game {

REGISTER(HudButton)

void HudButton::OnCreated() {
    opened = GameplayUIManager::Instance->FindView(view);
    const auto* hud = object.GetAbove<MainView>();
    if (opened || (hud && hud->showsAllButtons)) return;
    object.SetActive(false);
    object.Destroy();
}

void HudButton::OnStarted() {
    if (opened && badge) Start(ShowNews());
}

void HudButton::Open() { GameplayUIManager::Instance->OpenView(view); }

Routine HudButton::ShowNews() {
    for (bool wasThere = false;;) {
        const bool isThere = opened->NewsCount() > 0;
        if (isThere != wasThere) badge->ShowRedNotificationIcon(isThere);
        wasThere = isThere;
        co_await Seconds(0.25f);
    }
}

}  // namespace com::brenk::merge_game
