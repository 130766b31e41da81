/*
 * Sells the golden ticket of a road event, for gems or as a store product, and lists the rewards
 * that come with it. Show fills the window and remembers whether the event had ended. A purchase
 * with gems ends in OnPaid, one with money in OnPurchase, and both hide the window. The caller's
 * action runs after it has closed.
 */
#include "game/events/road/GoldenTicketBuyView.h"

#include "game/core/save/DataManager.h"
#include "game/events/road/RoadReward.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(TicketPrice)
REGISTER(GoldenTicketBuyView)
REGISTER(GoldenTicketInfoView)

void TicketPrice::Ask(const RoadEvent& event, Callback onTap) {
    tapped = std::move(onTap);
    const std::string product = event.TicketProduct();
    // An event without a product name sells for gems; just one of the two prices is visible.
    forGems->object.SetActive(product.empty());
    forMoney->object.SetActive(!product.empty());
    product.empty() ? forGems->Ask(Counted::Gems, event.GetBuyGemPrice()) : forMoney->Sell(product);
}

void GoldenTicketBuyView::Init() {
    BaseView::Init();
    Tell(&IAPManager::RegisterOnPurchase, {this, &GoldenTicketBuyView::OnPurchase});
}

void GoldenTicketBuyView::Show(RoadEvent& newEvent, Callback onClosed) {
    event = newEvent;
    closedAction = std::move(onClosed);
    const auto fill = [this] {
        price->Ask(*event, {this, &GoldenTicketBuyView::OnTicketBuy});
        timer->ShowUntil(event->Dates().endDate);
        isLate = event->Dates().IsEventEnded();
        ticketsRewardList->Clear();
        for (const EventRewardConfig& step : *event->Progress().road)
            if (!isLate || event->Progress().IsReached(step))
                ticketsRewardList->Add<RoadReward>().Show(step.TicketRewardData(), step.ticketRewardsize,
                                                          RewardState::Ahead);
    };
    Show({this, fill});
}

// The event may have ended since this window opened: then what the window shows is no longer to be had.
void GoldenTicketBuyView::OnTicketBuy() {
    if (!event || !event->IsTicketOnSale() || event->Dates().IsEventEnded() != isLate) return Hide();
    const std::string product = event->TicketProduct();
    if (product.empty())
        DataManager::Gems().Add(-event->GetBuyGemPrice(), {this, &GoldenTicketBuyView::OnPaid});
    else
        Tell(&IAPManager::PurchaseProduct, product, event->PaidTicket(), {});
}

void GoldenTicketBuyView::OnPaid() {
    event->BuyGoldenTicket();
    Hide();
}

void GoldenTicketBuyView::OnPurchase(std::string product) {
    // Purchases of other products are reported here too and must not close the window.
    if (IsActive() && event && product == event->TicketProduct()) Hide();
}

void GoldenTicketBuyView::OnViewHideDone() {
    BaseView::OnViewHideDone();
    // Emptied before it is called, so it runs once, and an action that opens this window again
    // keeps its new callback.
    std::exchange(closedAction, {})();
}

}  // namespace com::brenk::merge_game
