/*
 * Fills one slot for each record of the permanent offer whenever the window opens, and reports its
 * opening and closing. ShowSlot opens it at a chosen page.
 */
#include "game/shop/offers/PermanentOfferView.h"

#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(PermanentOfferView)

void PermanentOfferView::ShowSlot(int index) {
    Show({this, [=, this] { firstPage = index; }});
}

// A page for which there is no record isn't there.
void PermanentOfferView::OnShowStart() {
    BaseView::OnShowStart();
    const auto& records = IAPOfferManager::Instance->GetPermanentRemoteConfig();
    for (size_t i = 0; i < permanentOfferSlotViews.size(); ++i) {
        permanentOfferSlotViews[i]->object.SetActive(i < records.size());
        if (i >= records.size()) continue;
        // The names bind by position, so they have to keep the order of the record's fields; three
        // of them are numbers, and a swap would still compile.
        const auto& [energy, gems, coins, product] = records[i];
        permanentOfferSlotViews[i]->Sell({{Counted::Gems, gems}, {Counted::Coins, coins}, {Counted::Energy, energy}},
                                         product,
                                         Text("PermanentOfferGems_", gems, "_Coin_", coins, "_Energy_", energy));
    }
    // The wish for a page holds for one opening only: the exchange sets it back to 0, so the next
    // plain opening starts at the first page.
    horizontalScrollSnap->ShowPage(std::exchange(firstPage, 0));
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "PermanentOffer", "Display");
}

void PermanentOfferView::OnHideStart() {
    BaseView::OnHideStart();
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "PermanentOffer", "Closed");
}

}  // namespace com::brenk::merge_game
