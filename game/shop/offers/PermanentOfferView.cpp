#include "game/shop/offers/PermanentOfferView.h"

#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/offers/IAPOfferManager.h"
#include "game/shop/store/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(PermanentOfferSlotView)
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
        if (i < records.size()) permanentOfferSlotViews[i]->Init(records[i]);
    }
    horizontalScrollSnap->ShowPage(std::exchange(firstPage, 0));
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "PermanentOffer", "Display");
}

void PermanentOfferView::OnHideStart() {
    BaseView::OnHideStart();
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "PermanentOffer", "Closed");
}

// --- A page ---

void PermanentOfferSlotView::Init(const PermanentRemoteConfig& record) {
    permanentRemoteConfig = record;
    presents->Show(Amounts(), {});
    buyButton->Sell(record.productId);
}

PaidPresent::Amounts PermanentOfferSlotView::Amounts() const {
    return {{Counted::Gems, permanentRemoteConfig.gemsValue},
            {Counted::Coins, permanentRemoteConfig.coinValue},
            {Counted::Energy, permanentRemoteConfig.energyValue}};
}

void PermanentOfferSlotView::OnBuyButtonClick() {
    const auto& record = permanentRemoteConfig;
    auto present = std::make_shared<PaidPresent>(Amounts(), *presents);
    present->offerName =
        Text("PermanentOfferGems_", record.gemsValue, "_Coin_", record.coinValue, "_Energy_", record.energyValue);
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, present->offerName, "Claimed");
    Tell(&IAPManager::PurchaseProduct, record.productId, present, {});
}

}  // namespace com::brenk::merge_game
