/*
 * Sells extra workers for a number of days. A slot fills its labels and price from its config, and
 * passes a click with that config up to the window above it. The window asks for the purchase and
 * sends an ExtraWorkers along, whose Give hands over the workers and then hides the window. The
 * function given to offerExtraWorkers opens the window from elsewhere and answers whether it did.
 */
#include "game/shop/offers/ExtraBuilderView.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/goals/story/DailogueCharacterView.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(ExtraBuilderView)
REGISTER(ExtraBuilderViewSlot)

namespace {

// More workers for some days.
class ExtraWorkers : public PaidGrant {
public:
    ExtraWorkers() = default;
    explicit ExtraWorkers(ExtraWorkerSlotDataConfig offer) : offer(std::move(offer)) {}

    bool Give() const override {
        // Without a WorkerHelper nothing is handed over, and the caller learns so by the false.
        if (!WorkerHelper::Instance) return false;
        WorkerHelper::Instance->ExtraWorkerBuySuccess(offer.extraWorkerIapId, offer);
        Tell(&GameplayUIManager::HideView<ExtraBuilderView>);
        return true;
    }

    FIELDS(offer)

private:
    ExtraWorkerSlotDataConfig offer;
};
REGISTER_KIND(ExtraWorkers, PaidGrant)

// More workers are offered neither in the middle of a lesson nor on a board without lessons.
const bool kOffersWorkers = offerExtraWorkers.Is([] {
    // No tutorial manager and a running tutorial both leave `offer` null, so nothing opens and the
    // answer is false.
    const bool isFree = TutorialManager::Instance && !TutorialManager::Instance->IsTutorialRunning();
    auto* offer = isFree ? GameplayUIManager::Find<ExtraBuilderView>() : nullptr;
    if (offer) offer->Show();
    return offer != nullptr;
});

}  // namespace

void ExtraBuilderView::Init() {
    BaseView::Init();
    DailogueCharacterView::Place(characterName, *characterParent, CharacterPosition::Left, characterAnimationName);
}

void ExtraBuilderView::OnShowStart() {
    BaseView::OnShowStart();
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "ExtraWorkerBuy", "Display");
}

void ExtraBuilderView::OnBuyButtonClick(const ExtraWorkerSlotDataConfig& config) {
    // The grant takes a copy of the config, so it doesn't depend on the slot that was clicked.
    Tell(&IAPManager::PurchaseProduct, config.extraWorkerIapId, std::make_shared<ExtraWorkers>(config),
         {this, &ExtraBuilderView::OnFailedOfferPurchase});
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, Text("ExtraWorkerBuy", config.extraWorkerDays), "Claimed");
}

// A failed purchase closes the window here; a successful one closes it through ExtraWorkers::Give.
void ExtraBuilderView::OnFailedOfferPurchase(std::string) { Hide(); }

void ExtraBuilderView::OnCloseButtonClick() {
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, "ExtraWorkerBuy", "Close");
    Hide();
}

// --- An offer ---

void ExtraBuilderViewSlot::SetLayout() {
    const auto& config = extraWorkerSlotDataConfig;
    buyButton->Sell(config.extraWorkerIapId);
    dayCountParam->SetParameter(0, std::to_string(config.extraWorkerDays));
    extraBuilderCountText->text = Text("+", config.extraAddBuilderCount);
}

void ExtraBuilderViewSlot::OnBuyButtonClick() {
    object.NeedAbove<ExtraBuilderView>().OnBuyButtonClick(extraWorkerSlotDataConfig);
}

}  // namespace com::brenk::merge_game
