#include "game/presentation/hud/HudButton.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/find/FirstTapArrow.h"
#include "game/presentation/hud/MainView.h"

namespace com::brenk::merge_game {

REGISTER(HudButton)

void HudButton::OnCreated() {
    opened = GameplayUIManager::Instance->FindView(view);
    const auto* hud = object.GetAbove<MainView>();
    if (hud && hud->showsAllButtons) return;
    if (!opened) {
        object.SetActive(false);
        object.Destroy();
    } else if (fromLevel > 0) {
        DataManager::Level().RegisterOnCurrencyChangeEvent({this, &HudButton::ShowFromLevel});
        ShowFromLevel(DataManager::Level().Value());
    }
}

void HudButton::OnActivated() {
    if (opened && badge) Start(ShowWhatWaits());
}

void HudButton::Open() {
    GameplayUIManager::Instance->OpenView(view);
    if (auto* arrow = object.Get<FirstTapArrow>()) arrow->OnTapped();
}

Routine HudButton::ShowWhatWaits() {
    for (;;) {
        const bool isPresent = opened->PresentCount() > 0;
        badge->ShowRightNotificationIcon(isPresent);
        badge->ShowRedNotificationIcon(!isPresent && opened->NewsCount() > 0);
        co_await Seconds(0.25f);
    }
}

}  // namespace com::brenk::merge_game
