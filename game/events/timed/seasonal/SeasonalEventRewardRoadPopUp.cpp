#include "game/events/timed/seasonal/SeasonalEventRewardRoadPopUp.h"

#include "game/core/catalogue/ResourceManager.h"
#include "game/events/timed/seasonal/SeasonalEvent.h"
#include "game/events/timed/seasonal/SeasonalEventPremiumPassBuyPopUp.h"
#include "game/shop/store/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventRewardView)
REGISTER(SeasonalEventDailyFreeRewardView)
REGISTER(SeasonalEventRewardRoadPopUp)

// --- A step ---

void SeasonalEventRewardView::SetRewardSlots(const EventRewardConfig& step,
                                             const SeasonalEventRewardProgressData& progress) {
    const bool isReached = progress.IsReached(step);
    ShowRewards(step, progress);
    itemImage->picture = ResourceManager::Instance->GetItemRender(progress.eventData->eventItem, step.item.level);
    itemImage->material = isReached ? nullptr : locked;
    lockImage->SetActive(!isReached);
}

// --- Beside the road ---

void SeasonalEventDailyFreeRewardView::SetRewardSlots(const SeasonalEventRewardProgressData& progress) {
    const SeasonalEventData& about = *progress.eventData;
    normalReward->Show(about.firstFreeReward, about.freeRewardSize,
                       progress.isFreeChestClaim ? RewardState::Taken : RewardState::Waiting);
    const int waiting = progress.GetPremiumDailyFreeRewardCount();
    ticketReward->Show(about.dailyPremiumFreeReward, std::max(waiting, 1),
                       !progress.isTicketBuy ? RewardState::Barred
                       : waiting > 0         ? RewardState::Waiting
                                             : RewardState::Taken);
    countdown.Stop();
    timer->object.SetActive(waiting == 0);
    if (waiting == 0) countdown.Restart(WaitFor(progress.nextFreeChest));
}

Routine SeasonalEventDailyFreeRewardView::WaitFor(DateTime next) {
    timer->ShowUntil(next);
    co_await TickUntil(*this, next, {});
    object.NeedAbove<SeasonalEventRewardRoadPopUp>().SetView();
}

// --- The road ---

void SeasonalEventRewardRoadPopUp::Init() {
    RoadPopUp::Init();
    Tell(&IAPManager::RegisterOnPurchase, {this, &SeasonalEventRewardRoadPopUp::OnPurchase});
}

SeasonalEvent& SeasonalEventRewardRoadPopUp::Season() const { return dynamic_cast<SeasonalEvent&>(*event); }

void SeasonalEventRewardRoadPopUp::SetView() {
    const SeasonalEventData& about = Season().About();
    const SeasonalEventRewardProgressData& progress = Season().Progress();
    discriptionText->SetTerm(about.eventDiscription);
    mainLogoImage->picture = about.logoImage;
    dailyFreeRewardView->SetRewardSlots(progress);
    gemBuyButton->object.SetActive(!progress.isTicketBuy && about.IsEventActive());
    gemBuyButton->Sell(about.productId);
    steps->Clear();
    for (const EventRewardConfig& step : *progress.road)
        steps->Add<SeasonalEventRewardView>().SetRewardSlots(step, progress);
}

void SeasonalEventRewardRoadPopUp::OnPurchase(std::string productId) {
    if (event && IsActive() && productId == Season().About().productId) OnTicketBought();
}

void SeasonalEventRewardRoadPopUp::BuyGoldenTicket() {
    GameplayUIManager::Instance->ShowView<SeasonalEventPremiumPassBuyPopUp>();
}

void SeasonalEventRewardRoadPopUp::OnFindButtonClick() { Season().ShowSeasonalEventInfoPopUp(); }

}  // namespace com::brenk::merge_game
