#pragma once

#include "game/board/timers/FinishPrice.h"
#include "game/core/time/Countdown.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

// What a player may do about something that takes time. `cancelAction` and `adAction` are only offered if they are
// given.
struct FinishOffer {
    Callback okAction = {};           // it's paid for
    Callback skipAction = {};         // it's free, in the last 30 seconds; none: as if it were paid for
    Callback cancelAction = {};       // stops it
    CallbackWith<int> adAction = {};  // an ad was watched to the end: it takes off so many seconds; 0: all of them
    bool showFree = true;             // off: the last 30 seconds have their price, too
};

// Offers to finish at once what takes time, and keeps its price up to date. It closes when the time is over.
class CompleteActionPopup : public BaseView {
public:
    using BaseView::Show;
    void Show(Countdown endtime, FinishOffer newOffer);

    void OnOkButton();
    void OnCancelButton();
    void OnAdButtonClick();
    void OnShowStart() override;
    void OnHideStart() override;

    FIELDS_OF(BaseView, timerText, okButton, cancelButton, adButton, adButtonText)
    OPERATIONS(OnOkButton, OnCancelButton, OnAdButtonClick)

private:
    Routine Tick();
    void ShowPrice(TimeSpan left);
    void ShowAd(TimeSpan left, bool isFree);
    void Finish(Callback action);
    void OnAddShow(bool isSuccess, int less);

    Ref<Label> timerText;
    Ref<PriceButton> okButton;
    Ref<GameObject> cancelButton;
    Ref<GameObject> adButton;
    Ref<Label> adButtonText;
    Countdown wait;
    FinishOffer offer;
    FinishPrice price;  // as it is shown
    int adSeconds = 0;  // what an ad takes off, as it is offered; 0: all
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
