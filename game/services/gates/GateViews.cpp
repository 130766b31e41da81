/*
 * Fills the windows that stop a player at the start and answers their buttons. The maintenance and
 * update windows keep a copy of the config given to Show, because the countdown and the update
 * button need it later. Agreeing to the terms lets the loading go on, while the maintenance
 * countdown ends in a restart of the game.
 */
#include "game/services/gates/GateViews.h"

#include "game/core/scenes/SceneManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/time/TimeManager.h"
#include "game/services/gates/TermsOfServiceManager.h"
#include "outside/Links.h"

namespace com::brenk::merge_game {

REGISTER(MaintenanceBreakView)
REGISTER(ForceUpdateView)
REGISTER(TermsOfServiceView)

// --- Maintenance ---

void MaintenanceBreakView::Show(const MaintenanceBreakConfig& config) {
    maintenanceBreakConfig = config;
    messageText->text = MergeLocalization::GetTranslate(config.message);
    Show();
    countDown.Restart(CountDown());
}

// The game that begins anew hears whether the break takes longer, or is over earlier than was said.
Routine MaintenanceBreakView::CountDown() {
    const DateTime end = maintenanceBreakConfig.endDate;
    // The restart comes after five minutes at most, while the label counts to the real end: with
    // 40 minutes left it runs from 40 down to 35.
    const DateTime until = std::min(end, TimeManager::Now() + TimeSpan::Minutes(5));
    for (DateTime now; (now = TimeManager::Now()) <= until;) {
        SetTime(end - now);
        co_await RealSeconds(1);
    }
    SceneManager::Instance->RestartGame();
}

void MaintenanceBreakView::SetTime(TimeSpan left) {
    time->text = Text(Constant::TimerIcon, " ", Extension::FormateTimeSpanForDays(left));
}

void MaintenanceBreakView::Hide() {
    // Stopped first, so that a closed window can't restart the game later.
    countDown.Stop();
    BaseView::Hide();
}

// --- A new version ---

void ForceUpdateView::Show(const ForceUpdateConfig& config) {
    forceUpdateConfig = config;
    titleText->text = MergeLocalization::GetTranslate(config.title);
    messageText->text = MergeLocalization::GetTranslate(config.message);
    buttonText->text = MergeLocalization::GetTranslate(config.buttonText);
    Show();
}

void ForceUpdateView::OnUpdateButton() { outside::Links::Get().Open(forceUpdateConfig.androidURL); }

// --- Terms ---

void TermsOfServiceView::OnTermsOfServiceLinkClick() {
    outside::Links::Get().Open(MergeLocalization::GetTranslate(Constant::TermsOfServiceLink));
}
void TermsOfServiceView::OnPrivacyPolicyLinkClick() {
    outside::Links::Get().Open(MergeLocalization::GetTranslate(Constant::PrivacyPolicyLink));
}

void TermsOfServiceView::OnAgreeButtonClick() {
    // This calls OnLoadingDone, which the manager has held back while the window was open.
    TermsOfServiceManager::Instance->AgreeTermsOfService();
    Hide();
}

}  // namespace com::brenk::merge_game
