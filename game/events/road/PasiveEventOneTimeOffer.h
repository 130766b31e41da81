#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadProgress.h"
#include "game/events/road/RoadReward.h"

namespace com::brenk::merge_game {

// An event has ended just before a step of its road. This offers the step for gems.
class PasiveEventOneTimeOffer : public BaseView {
public:
    using BaseView::Show;
    void Show(const EventRewardConfig& step, bool isTicketBuy, Callback onBuy, Callback onClosed);

    void OnBuyOfferButtonClick() { okAction(); }  // the event closes this window once it has the gems

    void OnViewHideDone() override;

    FIELDS_OF(BaseView, normalReward, ticketReward, buyButton)
    OPERATIONS(OnBuyOfferButtonClick)

private:
    Ref<RoadReward> normalReward;
    Ref<RoadReward> ticketReward;  // only for who has the ticket
    Ref<PriceButton> buyButton;
    Callback okAction, closedAction;
};

}  // namespace com::brenk::merge_game
