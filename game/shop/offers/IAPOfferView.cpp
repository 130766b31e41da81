/*
 * Shows one offer and sells it. Offer keeps what comes besides, lets Init wire the buy button, and
 * shows the window, which OnShowStart fills. A click asks IAPManager for the product and sends an
 * OfferPresent along with what is to be given. When that product is reported as bought, OnBought
 * closes the window; closing it by hand may bring up a question first.
 */
#include "game/shop/offers/IAPOfferView.h"

#include "game/board/rewards/OpenChestPopup.h"
#include "game/core/popups/MessageView.h"
#include "game/core/popups/PopupTexts.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/story/DailogueCharacterView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/offers/IAPOfferManager.h"

namespace com::brenk::merge_game {

REGISTER(IAPOfferView)
REGISTER(IAPWeekEndOfferView)

// --- Showing it ---

void IAPOfferView::Offer(std::shared_ptr<PaidGrant> newBesides) {
    besides = std::move(newBesides);
    Init();
    Show();
}

void IAPOfferView::Init() {
    BaseView::Init();
    DailogueCharacterView::Place(characterName, *characterParent, CharacterPosition::Left, characterAnimationName);
    buyButton->object.Need<Button>().click.Add({this, &IAPOfferView::OnBuyButtonClick});
}

void IAPOfferView::OnShowStart() {
    BaseView::OnShowStart();
    // Fetched once per showing: the cards, LookInto and the present that is bought all use this
    // list.
    things = rewardData.GetRewards();
    presents->Show(Amounts(), things);
    buyButton->Sell(productId);
    const auto end = IAPOfferManager::Instance->GetEndTime(offerId);
    // The end can be in the past while the free one of two presents still waits; no timer is shown
    // then.
    timer->object.SetActive(end && !end->IsOver());
    if (end) timer->ShowUntil(*end);
    Tell(&IAPManager::RegisterOnPurchase, {this, &IAPOfferView::OnPurchase});
    Log("Display");
}

PaidPresent::Amounts IAPOfferView::Amounts() const {
    return {{Counted::Energy, energyAmount}, {Counted::Coins, coinAmount}, {Counted::Gems, gemsAmount}};
}

void IAPOfferView::LookInto() {
    auto* info = GameplayUIManager::Find<ChestRewardInfoPopup>();
    if (info && !things.empty()) info->Show(things.front().itemID, things.front().level);
}

// --- Buying it ---

void IAPOfferView::OnBuyButtonClick() {
    Log("Claimed");
    auto present = std::make_shared<OfferPresent>(Amounts(), *presents, things);
    present->offerName = offerName;
    present->offerId = offerId;
    // After() lets each kind of offer decide whether OnOfferBought ends it, leaves it running or
    // keeps it for a second present.
    present->after = After();
    present->besides = besides;
    Tell(&IAPManager::PurchaseProduct, productId, present, {});
}

void IAPOfferView::OnPurchase(std::string product) {
    // Purchases of other products are reported here too and must not close this window.
    if (product == productId) OnBought();
}

void IAPOfferView::OnBought() {
    constexpr float kSecondsToSee = 0.1f;
    // Goes through HideForSure, so nobody who has just paid is asked whether to reject the offer.
    Delay(kSecondsToSee, {this, &IAPOfferView::HideForSure});
}

// --- Leaving it ---

void IAPOfferView::Hide() {
    // Without a MessageView the window closes unasked, rather than not at all.
    auto* question = isShowConformationPopUp && !isSure ? GameplayUIManager::Find<MessageView>() : nullptr;
    if (!question) return BaseView::Hide();
    question->Show(
        LocalizationKeyConstant::Reject_Offer, LocalizationKeyConstant::Reject_Offer_Message, true,
        {{ButtonType::RedButton, "Ok", {this, &IAPOfferView::HideForSure}}, {ButtonType::GreenButton, "Cancel"}});
}

void IAPOfferView::HideForSure() {
    // Must be set before Hide, which would otherwise ask the same question again.
    isSure = true;
    Hide();
}

void IAPOfferView::Log(const char* what) const { Tell(&AnalyticsEventManager::LogEvent_IAPPacks, offerName, what); }

// --- Days of the week ---

PaidPresent::Amounts IAPWeekEndOfferView::Amounts() const {
    // Gems come before coins here, the other way round than in the base class.
    return {{Counted::Energy, energyAmount}, {Counted::Gems, gemsAmount}, {Counted::Coins, coinAmount}};
}

}  // namespace com::brenk::merge_game
