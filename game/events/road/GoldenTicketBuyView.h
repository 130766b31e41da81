#pragma once

#include "game/core/ui/PriceButton.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadEvent.h"
#include "game/shop/store/BuyButton.h"

namespace com::brenk::merge_game {

// What the golden ticket of a road costs: gems, or money where it is sold for that.
class TicketPrice : public Component {
public:
    void Ask(const RoadEvent& event, Callback onTap);
    void OnTap() { tapped(); }

    FIELDS_OF(Component, forGems, forMoney)
    OPERATIONS(OnTap)

private:
    Callback tapped;
    Ref<PriceButton> forGems;
    Ref<BuyButton> forMoney;
};

// All that the golden ticket of a road gives, how long it does, and its price. It closes once the ticket is bought.
class GoldenTicketBuyView : public BaseView {
public:
    using BaseView::Show;
    void Show(RoadEvent& newEvent, Callback onClosed);

    void Init() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, ticketsRewardList, timer, price)

private:
    void OnTicketBuy();
    void OnPaid();
    void OnPurchase(std::string product);

    Ref<RoadEvent> event;
    Callback closedAction;
    Ref<ScrollList> ticketsRewardList;
    Ref<TimerPill> timer;
    Ref<TicketPrice> price;
    bool isLate = false;  // the event had ended when it was shown
};

// What a golden ticket is.
class GoldenTicketInfoView : public BaseView {
public:
    FIELDS_OF(BaseView)
};

}  // namespace com::brenk::merge_game
