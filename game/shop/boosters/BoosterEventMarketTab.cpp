/*
 * Fills a shelf of the market with boosters, each sold for gems or for money. A slot is filled
 * once by Init and then follows its booster: SetTimer is called at each start and end and changes
 * between a button and a countdown. A purchase puts the event and its duration into a PaidBooster.
 * For money this goes to IAPManager together with the product; for gems it is given by the
 * callback of a question.
 */
#include "game/shop/boosters/BoosterEventMarketTab.h"

#include "game/board/boosters/BoosterEventManager.h"
#include "game/core/deeds/Deeds.h"
#include "game/core/popups/MessageView.h"
#include "game/core/text/Constant.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/boosters/BoosterEventInfoPopup.h"

namespace com::brenk::merge_game {

REGISTER(BoosterEventMarketTab)
REGISTER(BoosterEventShopSlotView)

namespace {

// Some time of a booster for money.
class PaidBooster : public PaidGrant {
public:
    PaidBooster() = default;
    explicit PaidBooster(const BoosterEventShopConfig& sold) : eventId(sold.eventId), seconds(sold.timeInSeconds) {}

    bool Give() const override {
        // Without the manager there is nothing to add the time to, and false tells the caller that
        // the grant wasn't given.
        if (!BoosterEventManager::Instance) return false;
        BoosterEventManager::Instance->PurchaseBoosterEvent(eventId, seconds);
        return true;
    }

    FIELDS_OF(PaidGrant, eventId, seconds)

private:
    int eventId = 0;
    int seconds = 0;
};
REGISTER_KIND(PaidBooster, PaidGrant)

}  // namespace

void BoosterEventMarketTab::Init() {
    auto& shelf = object.Need<ScrollList>();
    // Emptied first, or a second Init would put up each booster twice.
    shelf.Clear();
    for (const auto& config : Ask(&BoosterEventShopManager::GetBoosterShopConfig))
        shelf.Add<BoosterEventShopSlotView>().Init(config);
}

void BoosterEventShopSlotView::Init(const BoosterEventShopConfig& config) {
    boosterEventShopConfig = config;
    auto& boosters = *BoosterEventManager::Instance;
    const BaseBoosterEventData& kind = *boosters.GetBoosterEvent(config.eventId);
    titleText->text = MergeLocalization::GetTranslate(kind.mainTitle);
    descriptionText->text = MergeLocalization::GetTranslate(config.description);
    eventTimeText->text = ConvertSecondInDateFormetString(config.timeInSeconds);
    eventIconImage->picture = kind.iconSprite;
    greenButton->Ask(Counted::Gems, config.gemPurchase);
    // Only a gem price of 0 gives the money button a product; which of the two buttons is seen is
    // left to SetTimer.
    if (config.gemPurchase == 0) buyButton->Sell(config.productId);
    boosters.RegisterOnEventStart(config.eventId, {this, &BoosterEventShopSlotView::SetTimer});
    boosters.RegisterOnEventEnd(config.eventId, {this, &BoosterEventShopSlotView::SetTimer});
    // Called once directly, so that the slot looks right before the next start or end, also when
    // the booster is already running.
    SetTimer();
}

void BoosterEventShopSlotView::SetTimer() {
    const auto& boosters = *BoosterEventManager::Instance;
    const bool isOn = boosters.IsBoosterEventEnable(boosterEventShopConfig.eventId);
    const bool isForGems = boosterEventShopConfig.gemPurchase > 0;
    // Just one of the three is visible: the countdown while the booster runs, otherwise the button
    // for gems or the one for money. So a running booster can't be prolonged from its slot.
    greenButton->object.SetActive(!isOn && isForGems);
    buyButton->object.SetActive(!isOn && !isForGems);
    eventEndTimer->object.SetActive(isOn);
    if (isOn) eventEndTimer->ShowUntil(boosters.GetEventEndTime(boosterEventShopConfig.eventId));
}

std::string BoosterEventShopSlotView::ConvertSecondInDateFormetString(int seconds) {
    // Shows one whole unit and cuts the rest: 90000 seconds give 1d, 7200 give 2h, and 1800, being
    // less than an hour, stays the bare number.
    constexpr int kHour = 3600, kDay = 24 * kHour;
    if (seconds >= kDay) return Text(seconds / kDay, "d");
    return seconds >= kHour ? Text(seconds / kHour, "h") : Text(seconds);
}

// What was agreed is given, even if other things are sold by then.
void BoosterEventShopSlotView::OnPurchaseButtonClick() {
    // Shared, because the purchase or the question holds on to it after this click has returned.
    const auto booster = std::make_shared<PaidBooster>(boosterEventShopConfig);
    const int gems = boosterEventShopConfig.gemPurchase;
    // Without a gem price the sale is for money, and the question below is left out.
    if (gems <= 0) return Tell(&IAPManager::PurchaseProduct, boosterEventShopConfig.productId, booster, {});
    const auto give = [=] {
        booster->Give();
        Report({Doing::BuyInMarket});
    };
    // Built from the texts already on the slot, so the question names the same description and
    // duration that the player tapped.
    const std::string offer = Text(descriptionText->text, "<br>", Constant::TimerIcon, " ", eventTimeText->text);
    if (auto* question = GameplayUIManager::Find<MessageView>())
        question->Show("Confirm", offer, true,
                       {{ButtonType::BlueButton, Text(IconOf(Counted::Gems), " ", gems), {question, give}, gems}});
}

void BoosterEventShopSlotView::OnInfoButtonClick() {
    if (auto* info = GameplayUIManager::Find<BoosterEventInfoPopup>()) info->Show(boosterEventShopConfig.eventId, true);
}

}  // namespace com::brenk::merge_game
