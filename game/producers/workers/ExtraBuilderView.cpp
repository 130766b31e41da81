/*
 * Runs a window that sells extra workers, together with the slots in it. A slot fills its texts
 * from its own config and passes a click up to the view above it, which starts the purchase.
 * Success goes to WorkerHelper, failure comes back here and hides the window.
 */
#include "game/producers/workers/ExtraBuilderView.h"

#include "game/core/text/Extension.h"
#include "game/goals/story/DailogueCharacterView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/shop/store/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(ExtraBuilderView)
REGISTER(ExtraBuilderViewSlot)

void ExtraBuilderView::Init() {
    BaseView::Init();
    DailogueCharacterView::Place(characterName, *characterParent, CharacterPosition::Left, characterAnimationName);
}

void ExtraBuilderView::OnShowStart() {
    BaseView::OnShowStart();
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "ExtraWorkerBuy", "Display");
}

// Whoever works on the island learns of it, also when this window has gone by then.
void ExtraBuilderView::OnBuyButtonClick(const ExtraWorkerSlotDataConfig& config) {
    auto* workers = WorkerHelper::Instance.Get();
    // Without a WorkerHelper nobody could grant the workers, so no purchase is started.
    if (!workers) return;
    // The capture copies config, not the reference to it, so the grant doesn't depend on the slot
    // that holds the original.
    const auto grant = [=](const std::string& id) { workers->ExtraWorkerBuySuccess(id, config); };
    Tell(&IAPManager::PurchaseProduct, config.extraWorkerIapId, {workers, grant},
         {this, &ExtraBuilderView::OnFailedOfferPurchase});
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, Text("ExtraWorkerBuy", config.extraWorkerDays), "Claimed");
}

void ExtraBuilderView::OnFailedOfferPurchase(std::string) { Hide(); }

void ExtraBuilderView::OnCloseButtonClick() {
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "ExtraWorkerBuy", "Close");
    Hide();
}

// --- An offer ---

void ExtraBuilderViewSlot::SetLayout() {
    const auto& config = extraWorkerSlotDataConfig;
    priceText->text = Extension::GetIapPriceText(Ask(&IAPManager::GetLocalPrice, config.extraWorkerIapId));
    dayCountParam->SetParameter(0, std::to_string(config.extraWorkerDays));
    // An offer of 2 more builders reads "+2".
    extraBuilderCountText->text = Text("+", config.extraAddBuilderCount);
}

void ExtraBuilderViewSlot::OnBuyButtonClick() {
    object.NeedAbove<ExtraBuilderView>().OnBuyButtonClick(extraWorkerSlotDataConfig);
}

}  // namespace com::brenk::merge_game
