/*
 * Draws the road of a season with its presents, the offer of the pass and a bar for the island.
 * `SetView` rebuilds all of it from the season's progress, handing that progress to the step views
 * and to the view of the daily presents. The latter keeps the time of the next present and calls
 * `SetView` again when it comes. A purchase of the season's product reaches the window through
 * `IAPManager` while it is open.
 */
#include "game/events/timed/seasonal/SeasonalEventRewardRoadPopUp.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/events/timed/seasonal/SeasonalEvent.h"
#include "game/events/timed/seasonal/SeasonalEventPremiumPassBuyPopUp.h"
#include "game/services/purchases/IAPManager.h"
#include "game/shop/market/MarketView.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventRewardView)
REGISTER(SeasonalEventDailyFreeRewardView)
REGISTER(SeasonalEventRewardRoadPopUp)

// --- A step ---

void SeasonalEventRewardView::SetRewardSlots(const EventRewardConfig& step,
                                             const SeasonalEventRewardProgressData& progress) {
    // The lock follows the whole row of pieces: one that was made stays grey as long as a smaller
    // one is missing.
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
    // Without the pass this is what the player would get, at least 1; with it, 0 means that the
    // next present is still to come.
    const int count = progress.GetPremiumDailyFreeRewardCount();
    // At 0 the slot still shows an amount of 1, marked as taken. The pass is tested before the
    // count, which is above 0 for a player without it and would otherwise show the present as
    // waiting.
    ticketReward->Show(about.dailyPremiumFreeReward, std::max(count, 1),
                       !progress.isTicketBuy ? RewardState::Barred
                       : count > 0           ? RewardState::Waiting
                                             : RewardState::Taken);
    next = progress.nextFreeChest;
    // The count is 0 only for a holder of the pass whose `nextFreeChest` hasn't passed, so the
    // timer shows only when `next` is set.
    timer->object.SetActive(count == 0);
    timer->ShowUntil(next);
}

void SeasonalEventDailyFreeRewardView::OnActivated() {
    // The timer's visibility, set by `SetRewardSlots`, decides whether there is anything to wait
    // for.
    if (timer->object.IsActive()) waiting.Restart(WaitForNext());
}

Routine SeasonalEventDailyFreeRewardView::WaitForNext() {
    co_await TickUntil(*this, next, {});
    // The window is drawn anew as a whole, since the count changes more than the timer. This
    // component has to sit below a `SeasonalEventRewardRoadPopUp`.
    object.NeedAbove<SeasonalEventRewardRoadPopUp>().SetView();
}

// --- The road ---

void SeasonalEventRewardRoadPopUp::Init() {
    RoadPopUp::Init();
    Tell(&IAPManager::RegisterOnPurchase, {this, &SeasonalEventRewardRoadPopUp::OnPurchase});
}

// Until its first present was fetched, the season is new.
void SeasonalEventRewardRoadPopUp::OnShowStart() {
    RoadPopUp::OnShowStart();
    // The sound therefore comes at each opening until then, not just at the first.
    if (Season().About().IsEventActive() && !Season().Progress().isFreeChestClaim) Sounds::Play("SeasonBegins");
}

// `event` has to be set and be a `SeasonalEvent`; the cast throws for another kind. `OnPurchase`
// tests `event` before it comes here, as a purchase can be reported before the window has one.
SeasonalEvent& SeasonalEventRewardRoadPopUp::Season() const { return dynamic_cast<SeasonalEvent&>(*event); }

void SeasonalEventRewardRoadPopUp::SetView() {
    const SeasonalEventData& about = Season().About();
    const SeasonalEventRewardProgressData& progress = Season().Progress();
    discriptionText->SetTerm(about.IsEventEnded() ? "season over" : about.eventDiscription);
    mainLogoImage->picture = about.logoImage;
    dailyFreeRewardView->SetRewardSlots(progress);
    // The road can be shown after the season's end, when the pass is no longer offered. A player
    // who never bought it then sees neither this button nor the mark of a bought pass.
    gemBuyButton->object.SetActive(!progress.isTicketBuy && about.IsEventActive());
    gemBuyButton->Sell(about.productId);
    activatedButton->SetActive(progress.isTicketBuy);
    SetFillBarSlot();
    // `SetView` runs repeatedly on the same window; without this, each run would append the road
    // once more.
    steps->Clear();
    for (const EventRewardConfig& step : *progress.road)
        steps->Add<SeasonalEventRewardView>().SetRewardSlots(step, progress);
}

void SeasonalEventRewardRoadPopUp::SetFillBarSlot() {
    const auto corner = AreaManager::Instance->GetSeasonalHealPointData();
    fillBarPerent->SetActive(corner.has_value());
    if (!corner) return;
    // The casts keep the fraction: 3 of 12 points fill 0.25 of the bar. `Fill` is reached only
    // when there is a corner to report on.
    fillBar->Fill(float(corner->curruntHealPoint) / float(corner->targetHealPoint));
    fillBarText->text = Text(corner->curruntHealPoint, "/", corner->targetHealPoint);
}

void SeasonalEventRewardRoadPopUp::OnPurchase(std::string productId) {
    if (event && IsActive() && productId == Season().About().productId) OnTicketBought();
}

void SeasonalEventRewardRoadPopUp::BuyGoldenTicket() {
    GameplayUIManager::Instance->ShowView<SeasonalEventPremiumPassBuyPopUp>();
}

void SeasonalEventRewardRoadPopUp::OnFindButtonClick() { Season().ShowSeasonalEventInfoPopUp(); }

void SeasonalEventRewardRoadPopUp::OnMarketButton() {
    Hide();
    // Without a `MarketView` to be found, the button only closes this window.
    if (auto* market = GameplayUIManager::Find<MarketView>()) market->Show(MarketTabType::Special);
}

}  // namespace com::brenk::merge_game
