#include "game/board/timers/CompleteActionPopup.h"

#include "game/board/timers/FinishPrice.h"
#include "game/core/popups/MessageView.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/realm/ClosedForGood.h"
#include "game/core/save/DataManager.h"
#include "game/core/text/Constant.h"
#include "game/core/text/Extension.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/cloud/PlayfabPlayerStatisticsManager.h"

namespace com::brenk::merge_game {

REGISTER(CompleteActionPopup)

// --- Open ---

void CompleteActionPopup::Show(Countdown endtime, FinishOffer newOffer) {
    if (IsTooLateToPay()) return;
    Show({this, [=, this] {
              wait = endtime;
              offer = newOffer;
          }});
}

void CompleteActionPopup::OnShowStart() {
    BaseView::OnShowStart();
    run.Restart(Tick());
}

Routine CompleteActionPopup::Tick() {
    co_await TickUntil(*this, wait, {this, &CompleteActionPopup::ShowPrice}, Measured::Now);
    co_await Until([this] { return !HideCalled(); });
    Hide();
}

// An ad may still run when the time is over.
void CompleteActionPopup::OnHideStart() {
    BaseView::OnHideStart();
    run.Stop();
    offer = {.adAction = offer.adAction};
}

void CompleteActionPopup::ShowPrice(TimeSpan left) {
    price = FinishPrice::Of(left, offer.showFree);
    const bool isFree = price.amount == 0;
    okButton->Ask(price.in, price.amount);
    timerText->text = Extension::FormateTimeSpanForDaysInTwoDigit(left);
    cancelButton->SetActive(offer.cancelAction && !isFree);
    ShowAd(left, isFree);
}

void CompleteActionPopup::ShowAd(TimeSpan left, bool isFree) {
    const bool isThere = offer.adAction && !isFree && Ask(&AdConfigManager::IsAdAvailableOnBuilding, left);
    adButton->SetActive(isThere);
    if (!isThere) return;
    adSeconds = AdConfigManager::Instance->GetBuildingSubtractTime(left);
    adButtonText->text = adSeconds ? Text(Constant::VideoIcon, " -", adSeconds / 60, "m")
                                   : MergeLocalization::GetTranslate(LocalizationKeyConstant::FINISH_NOW);
}

// --- Its buttons ---

// Once `wait` is over, the work has ended by itself, or is about to: nobody pays for that.
void CompleteActionPopup::OnOkButton() {
    if (wait.IsOver() || IsTooLateToPay()) return Hide();
    if (price.amount == 0) return Finish(offer.skipAction ? offer.skipAction : offer.okAction);
    const auto finish = [this, isForGems = price.in == Counted::Gems] {
        Finish(offer.okAction);
        if (isForGems)
            Tell(&PlayfabPlayerStatisticsManager::AddPlayerState, PlayerStatisticsNameConstant::BuildCompleteGem, 1);
    };
    CurrencyOf(price.in).Add(-price.amount, {this, finish});
}

// Hours of work may be lost, so the player is asked. The work may end before he answers, which empties `offer`. "No"
// closes this window as well: a second tap there would hit its price.
void CompleteActionPopup::OnCancelButton() {
    const auto stop = [this, action = offer.cancelAction] { Finish(action); };
    if (auto* question = GameplayUIManager::Find<MessageView>())
        question->Show("Confirm", "Stop question", true,
                       {{ButtonType::GreenButton, "No", {this, &CompleteActionPopup::Hide}},
                        {ButtonType::RedButton, "Yes", {this, stop}}});
}

void CompleteActionPopup::Finish(Callback action) {
    action();
    Hide();
}

// The wait goes on during the film: what was offered counts, not what would be offered at its end.
void CompleteActionPopup::OnAdButtonClick() {
    const auto onShown = [this, less = adSeconds](bool isSuccess) { OnAddShow(isSuccess, less); };
    const bool isWhole = adSeconds == 0;
    Tell(&AdManager::WatchFilm, isWhole ? "InstantBuild" : "SpeedUp",
         isWhole ? "Aud_Ad_instant_build" : "Aud_Ad_speed_up", {this, onShown});
}

void CompleteActionPopup::OnAddShow(bool isSuccess, int less) {
    if (isSuccess) offer.adAction(less);
    Hide();
}

}  // namespace com::brenk::merge_game
