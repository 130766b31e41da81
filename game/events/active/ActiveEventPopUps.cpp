/*
 * Fills the windows of a live event: the announcement, the pages on how to play, and those around
 * its end. Each `Show` here packs its arguments into a callback and hands that to the base `Show`.
 * Two windows change what closing does: one turns a page first, the other starts the journey home.
 */
#include "game/events/active/ActiveEventPopUps.h"

#include "game/core/realm/Realm.h"
#include "game/core/scenes/SceneManager.h"
#include "game/events/active/ActiveEventHelper.h"
#include "game/events/active/ActiveEventRemoteAssetData.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventInfoPopUp)
REGISTER(ActiveEventInformationCard)
REGISTER(ActiveEventOverPopUp)
REGISTER(EventOverTimerPopUp)
REGISTER(EventCompletedPopUp)

void ActiveEventInfoPopUp::Show(const ActiveEventData& event) {
    // The date is copied into the callback, which therefore doesn't need `event` to outlive this
    // call.
    if (!IsAwaited()) Show({this, [=, this, begins = event.startDate] { timer->ShowUntil(begins); }});
}

// --- How it is played ---

void ActiveEventInformationCard::OnShowStart() {
    BaseView::OnShowStart();
    ShowPage(0);
}

// With three pages, closing on page 0 or 1 turns to the next; on page 2, 2 + 1 < 3 fails and the
// window really hides.
void ActiveEventInformationCard::Hide() { page + 1 < int(pages.size()) ? ShowPage(page + 1) : BaseView::Hide(); }

void ActiveEventInformationCard::ShowPage(int newPage) {
    page = newPage;
    words->SetTerm(pages[size_t(page)]);
    dots->Show(page, int(pages.size()));
}

// --- Its end ---

void ActiveEventOverPopUp::Show(const std::string& title, Callback goToIslanAction) {
    const auto fill = [=, this] {
        titleText->SetTerm(title);
        goToIsland = goToIslanAction;
        // Clears the last countdown's text, as a new number comes only after the first second.
        TimerText->text.clear();
    };
    Show({this, fill});
}

void ActiveEventOverPopUp::OnViewShowDone() { closing.Restart(CloseAfterAWhile()); }

Routine ActiveEventOverPopUp::CloseAfterAWhile() {
    // Waits before it writes: 59 appears after one second, 0 after sixty, and then the window
    // hides.
    for (int left = 59; left >= 0; --left) {
        co_await Seconds(1);
        TimerText->text = Text(MergeLocalization::GetTranslate("(The Window will be close in "), left,
                               MergeLocalization::GetTranslate(" second)"));
    }
    Hide();
}

void EventOverTimerPopUp::Show(const std::string& title, const std::string& description, DateTime end) {
    const auto fill = [=, this] {
        titletext->SetTerm(title);
        discriptionText->SetTerm(description);
        // A default date means that there is no end to count down to.
        timer->object.SetActive(end != DateTime());
        timer->ShowUntil(end);
    };
    Show({this, fill});
}

void EventCompletedPopUp::OnHideStart() {
    BaseView::OnHideStart();
    const bool isAtHome = Realm::Here().Island() == GameType::MainGame;
    if (!isAtHome) Tell(&ActiveEventHelper::Travel, BuildInSceneName::GAMEPLAY_SCENE, nullptr);
}

}  // namespace com::brenk::merge_game
