#include "game/hud/HudButton.h"

#include "game/core/save/DataManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/hud/FirstTapArrow.h"
#include "game/hud/MainView.h"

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
    if (opened) opened->Show();
    if (auto* arrow = object.Get<FirstTapArrow>()) arrow->OnTapped();
}

// The badge is told only what is new: its two sides share their rays, which would go out and begin anew each time.
Routine HudButton::ShowWhatWaits() {
    std::optional<std::pair<bool, bool>> shown;
    for (;;) {
        const bool isPresent = opened->PresentCount() > 0, isNews = !isPresent && opened->NewsCount() > 0;
        if (const std::pair waiting(isPresent, isNews); shown != waiting) {
            badge->ShowRightNotificationIcon(isPresent);
            badge->ShowRedNotificationIcon(isNews);
            shown = waiting;
        }
        co_await Seconds(0.25f);
    }
}

}  // namespace com::brenk::merge_game
