/*
 * Puts amounts for money on sale and, at a click, packs the same amounts into a present that goes
 * along with the purchase. Sell has to come before the first click, because the click uses what
 * Sell has stored.
 */
#include "game/shop/offers/OfferSlot.h"

#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(OfferSlot)

void OfferSlot::Sell(PaidPresent::Amounts newAmounts, const std::string& newProduct, std::string newName) {
    amounts = std::move(newAmounts);
    product = newProduct;
    offerName = std::move(newName);
    presents->Show(amounts, {});
    buyButton->Sell(product);
}

void OfferSlot::OnBuyButtonClick() {
    auto present = std::make_shared<PaidPresent>(amounts, *presents);
    present->offerName = offerName;
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, offerName, "Claimed");
    Tell(&IAPManager::PurchaseProduct, product, present, {});
}

}  // namespace com::brenk::merge_game
