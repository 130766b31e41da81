#include "game/hud/HudButton.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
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
    if (opened && !opened->IsAwaited()) opened->Show();  // an impatient second tap opens nothing once more
    if (auto* arrow = object.Get<FirstTapArrow>()) arrow->OnTapped();
}

// The badge is told only what is new: its two sides share their rays, which would go out and begin anew each time.
Routine HudButton::ShowWhatWaits() {
    do co_await NextFrame();
    while (isSceneStarting());  // until all that waits has been counted, which takes a frame at least
    std::optional<std::pair<bool, bool>> shown;
    for (;;) {
        const bool isPresent = opened->PresentCount() > 0, isNews = CountNews() > 0 && !isPresent;
        if (const std::pair waiting(isPresent, isNews); shown != waiting) {
            badge->ShowRightNotificationIcon(isPresent);
            badge->ShowRedNotificationIcon(isNews);
            shown = waiting;
        }
        co_await Seconds(0.25f);
    }
}

// How much the player has looked at on this board is known after a restart, too, and falls with what is fetched.
int HudButton::CountNews() const {
    const int news = opened->NewsCount();
    if (!callsOnce) return news;
    const std::string key = Text(PlayerPrefbsHelper::LOOKED_AT, SceneManager::CurrentScene(), " ", view->name);
    const int seen = PlayerPrefbsHelper::GetInt(key, 0);
    if (news > seen && !opened->IsActive()) return news - seen;
    if (news != seen) PlayerPrefbsHelper::SetInt(key, news);
    return 0;
}

}  // namespace com::brenk::merge_game
