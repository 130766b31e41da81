/*
 * Shows only the buttons for which `ReviewAndHelpManager` has somewhere to lead, and hides itself
 * before it passes a tap on to that manager.
 */
#include "game/services/review/RateUsPopUp.h"

#include "game/services/review/ReviewAndHelpManager.h"

namespace com::brenk::merge_game {

REGISTER(RateUsPopUp)

void RateUsPopUp::OnShowStart() {
    BaseView::OnShowStart();
    rateButton->SetActive(Ask(&ReviewAndHelpManager::CanReview));
    complainButton->SetActive(Ask(&ReviewAndHelpManager::CanHelp));
}

void RateUsPopUp::OnRateButtonClick() {
    Hide();
    Tell(&ReviewAndHelpManager::StartReview);
}

void RateUsPopUp::OnComplainButtonClick() {
    Hide();
    Tell(&ReviewAndHelpManager::OpenHelp);
}

}  // namespace com::brenk::merge_game
