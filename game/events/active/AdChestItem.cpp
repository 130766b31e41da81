/*
 * Lets the player open a chest for a film, gems or coins. The chest hands its `Open` to the view
 * as a callback, and the view offers the ways that this chest allows. Film and purchase both end
 * in `OnOpenButton`, a log entry and `Hide`.
 */
#include "game/events/active/AdChestItem.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/core/currencies/Currency.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/realm/ClosedForGood.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

REGISTER(AdChestItem)
REGISTER(AdChestOpenView)

void AdChestItem::Ask() {
    if (auto* view = GameplayUIManager::Find<AdChestOpenView>()) view->Show(*this, {this, &AdChestItem::Open});
}

void AdChestOpenView::Show(AdChestItem& newChest, Callback onOpen) {
    chest = newChest;
    // The cast picks the base class's overload; without it this method would call itself forever.
    Show(static_cast<const BaseItem&>(newChest), onOpen);
    adButton->SetActive(chest->canShowAd);
    const auto ask = [](PriceButton& button, Counted in, int price) {
        // A price of 0 hides the button, as the chest can't be had in that currency.
        button.object.SetActive(price > 0);
        button.Ask(in, price);
    };
    ask(*gemButton, Counted::Gems, chest->gemsToOpenChest);
    ask(*coinButton, Counted::Coins, chest->coinsToOpenChest);
}

void AdChestOpenView::OnAdButtonClick() {
    if (!merge_game::Ask(&AdManager::IsRewardVideoAvailable))
        return ToastMessageView::Tell(ToastMessageConstant::AdNotAvailable);
    Tell(&AdManager::ShowRewardAd, {this, &AdChestOpenView::OnAdShown});
}

void AdChestOpenView::OnAdShown(bool isWatched) {
    // A film that wasn't watched opens nothing, but the view still closes.
    if (isWatched) {
        OnOpenButton();
        Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_AdsData, merge_game::Ask(&ActiveEventManager::GetEventName),
             "AdChest", ResourceManager::Instance->GetItemName(chest->MyItemID(), chest->Level()));
    }
    Hide();
}

void AdChestOpenView::Buy(Counted in, int price, const std::string& how) {
    if (IsTooLateToPay()) return;
    const auto open = [=, this] {
        OnOpenButton();
        Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_IAP, merge_game::Ask(&ActiveEventManager::GetEventName), how);
        Hide();
    };
    // The price is booked as a negative amount. Opening is left to the callback, so nothing here
    // opens the chest before `Add` calls back.
    CurrencyOf(in).Add(-price, {this, open});
}

}  // namespace com::brenk::merge_game
