/*
 * Shows the two baskets and hands them out. The free one depends on the quest count and a flag
 * saved in the event's data; the paid one travels through the purchase manager as a PaidBasket
 * that carries all it needs. In both, amounts are given directly and things go through SendHome.
 * The view listens for purchases from OnShowStart to OnHideStart.
 */
#include "game/events/active/ActiveEventOfferView.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/events/active/ActiveEventManager.h"
#include "game/events/active/EventDataManager.h"
#include "game/events/active/EventQuestManager.h"
#include "game/presentation/effects/Give.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/store/PaidPresent.h"

namespace com::brenk::merge_game {

REGISTER(ActiveEventOfferView)
REGISTER(QuestGiftBox)

namespace {

constexpr const char* kClaimed = "FreeOfferClaimed";

const ActiveEventOfferDataConfig& Offer() { return *EventDataManager::Instance->activeEventOfferDataConfig; }

// The cast gives null if there is no quest manager or it is of another kind; then no quests count
// as done.
int QuestsDone() {
    const auto* quests = dynamic_cast<const EventQuestManager*>(QuestManager::Instance.Get());
    return quests ? quests->CompleteQuestCount() : 0;
}

void SendHome(const Rewards& things) {
    if (!things.empty()) Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, things, true);
}

// A basket that was paid for. Its things go home, wherever the player is when it comes.
class PaidBasket : public PaidPresent {
public:
    Rewards forHome;
    std::string eventName;

    using PaidPresent::PaidPresent;
    // The helper is checked first: if it is absent, nothing is given and false is returned, so the
    // amounts never go out without the things.
    bool Give() const override {
        if (!ItemRewardseparateHelper::Instance || !PaidPresent::Give()) return false;
        SendHome(forHome);
        Tell(&AnalyticsEventManager::LogEvent_ActiveEvent_IAP, eventName, "Quest IAP");
        return true;
    }
    // The things and the event's name are fields of the basket, so giving it needs neither the
    // view nor the event's data.
    FIELDS_OF(PaidPresent, forHome, eventName)
};
REGISTER_KIND(PaidBasket, PaidGrant)

}  // namespace

void ActiveEventOfferView::OnShowStart() {
    BaseView::OnShowStart();
    // With 3 of 5 quests done the 3 is red; from 5 on the number is green.
    questCount->text = Text(QuestsDone() >= Offer().totalQuest ? "<color=green>" : "<color=red>", QuestsDone(),
                            "</color>/", Offer().totalQuest);
    freeReward->Show(Offer().freeReward.amounts, Offer().freeReward.things);
    purchaseReward->Show(Offer().purchaseReward.amounts, Offer().purchaseReward.things);
    buyButton->Sell(Offer().productId);
    SetFreeButton();
    Tell(&IAPManager::RegisterOnPurchase, {this, &ActiveEventOfferView::OnPurchaseSuccess});
}

void ActiveEventOfferView::OnHideStart() {
    BaseView::OnHideStart();
    OnFreeButton();  // nobody leaves what he has earned behind: the isle closes one day
    Tell(&IAPManager::DeregisterOnPurchase, {this, &ActiveEventOfferView::OnPurchaseSuccess});
}

// --- For quests ---

bool ActiveEventOfferView::IsEventFreeOfferClaimed() {
    return EventDataManager::Instance->GetOtherData<bool>(kClaimed).value_or(false);
}

// Reaching totalQuest exactly is enough, and a total of 0 makes the basket ready from the start.
bool ActiveEventOfferView::IsFreeOfferReady() {
    return !IsEventFreeOfferClaimed() && QuestsDone() >= Offer().totalQuest;
}

// Just one of the three buttons is active: claimed, ready to claim, or still short of quests.
void ActiveEventOfferView::SetFreeButton() {
    claimedButton->SetActive(IsEventFreeOfferClaimed());
    claimButton->SetActive(IsFreeOfferReady());
    disableClaimButton->SetActive(!IsEventFreeOfferClaimed() && !IsFreeOfferReady());
}

void ActiveEventOfferView::OnFreeButton() {
    if (!IsFreeOfferReady()) return;
    // Saved before anything is given, so a second call, such as the one from OnHideStart, finds
    // the basket claimed and returns.
    EventDataManager::Instance->SaveOtherData(kClaimed, true);
    SetFreeButton();
    for (const auto& [what, amount] : Offer().freeReward.amounts) Give(what, amount, freeReward->CardOf(what));
    SendHome(Offer().freeReward.things);
    Hide();
}

// --- For money ---

void ActiveEventOfferView::OnPurchaseButton() {
    auto basket = std::make_shared<PaidBasket>(Offer().purchaseReward.amounts, *purchaseReward);
    basket->forHome = Offer().purchaseReward.things;
    basket->eventName = Ask(&ActiveEventManager::GetEventName);
    Tell(&IAPManager::PurchaseProduct, Offer().productId, basket, {});
}

// Purchases of other products are told here too, and leave the view open.
void ActiveEventOfferView::OnPurchaseSuccess(std::string product) {
    if (product == Offer().productId) Hide();
}

// --- On the gift box ---

void QuestGiftBox::UpdateQuestCount() { questCount->text = Text(QuestsDone(), "/", Offer().totalQuest); }

}  // namespace com::brenk::merge_game
