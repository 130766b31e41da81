/*
 * Deals the offers out to the cards by position whenever the view is activated, and reports its
 * display and its closing under the same name.
 */
#include "game/shop/energy/EnergyOfferView.h"

#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/energy/EnergyShopManager.h"

namespace com::brenk::merge_game {

REGISTER(EnergyOfferView)

// A card for which there is no offer isn't there.
void EnergyOfferView::OnActivated() {
    const auto& offers = EnergyShopManager::Instance->GetDecoyOfferConfig();
    for (size_t i = 0; i < decoyOfferSlotViews.size(); ++i) {
        decoyOfferSlotViews[i]->object.SetActive(i < offers.size());
        // With two offers and three cards the third is switched off, and must be skipped as there
        // is no offers[2] to read.
        if (i >= offers.size()) continue;
        const auto& [energy, gems, product] = offers[i];
        decoyOfferSlotViews[i]->Sell({{Counted::Gems, gems}, {Counted::Energy, energy}}, product,
                                     Text("DecoyGems_", gems, "_Energy_", energy));
    }
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, offerName, "Display");
}

void EnergyOfferView::OnDeactivated() { Tell(&AnalyticsEventManager::LogEvent_IAPPacks, offerName, "Closed"); }

}  // namespace com::brenk::merge_game
