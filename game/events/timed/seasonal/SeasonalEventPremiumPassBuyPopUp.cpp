/*
 * Sells the pass of the running season. `OnShowStart` looks up the season and fills the window;
 * the buy button then hands the store a `SeasonPass`, whose `Give` does the unlocking. The window
 * itself only answers to the outcome: `OnPurchase` closes it and opens the road, `OnBuyFailed`
 * just closes it.
 */
#include "game/events/timed/seasonal/SeasonalEventPremiumPassBuyPopUp.h"

#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(SeasonalEventPremiumPassBuyPopUp)
REGISTER(SeasonalEventPremiumPassUIItemSlot)

namespace {

// The pass of one season. It is remembered with the player's progress, so it counts wherever he is when it comes, also
// when the season is over by then.
class SeasonPass : public PaidGrant {
public:
    SeasonPass() = default;
    // Both ids are copied, since the grant may outlast the window and the season's data.
    explicit SeasonPass(const SeasonalEventData& season) : eventId(season.eventID), productId(season.productId) {}

    bool Give() const override {
        // These two go by the id alone, while the manager's `BuyGoldenTicket` does nothing for a
        // season it has no event for. The pass counts as given either way.
        KeepSeasonPass(eventId);
        ReopenSeason(eventId);
        Tell(&SeasonalEventManager::BuyGoldenTicket, eventId);
        Tell(&AnalyticsEventManager::LogEvent_IAPPacks, productId, "Successed");
        return true;
    }

    FIELDS(eventId, productId)

private:
    std::string eventId, productId;
};
REGISTER_KIND(SeasonPass, PaidGrant)

}  // namespace

void SeasonalEventPremiumPassUIItemSlot::Show(const Road& road) {
    // An `index` outside the road falls back to the first step: with 30 steps, 29 shows the last
    // and 30 the first. A negative one turns into a huge `size_t` and fails the same test. The
    // road has to hold at least one step.
    const EventRewardConfig& step = road.at(size_t(index) < road.size() ? size_t(index) : 0);
    object.Need<RoadReward>().Show(step.TicketRewardData(), step.ticketRewardsize, RewardState::Ahead);
}

void SeasonalEventPremiumPassBuyPopUp::Init() {
    BaseView::Init();
    Tell(&IAPManager::RegisterOnPurchase, {this, &SeasonalEventPremiumPassBuyPopUp::OnPurchase});
}

void SeasonalEventPremiumPassBuyPopUp::OnShowStart() {
    BaseView::OnShowStart();
    object.SetAsLastSibling();  // over the road, which it may have been opened from
    season = Ask(&SeasonalEventManager::GetFirstActiveEvent);
    // Without a running season nothing is filled in, and a press on the buy button only closes the
    // window.
    if (!season) return;
    const SeasonalEventData& about = season->About();
    // Without the pass this count covers the days since the season began and is at least 1, so the
    // window shows what the buyer would get at once.
    dailyReward->Show(about.dailyPremiumFreeReward, season->Progress().GetPremiumDailyFreeRewardCount(),
                      RewardState::Ahead);
    timer->ShowUntil(season->Dates().endDate);
    buyButton->Sell(about.productId);
    for (auto& slot : ItemSlots) slot->Show(*season->Progress().road);
}

void SeasonalEventPremiumPassBuyPopUp::OnBuyButtonClick() {
    // The season may have ended while the window stood open.
    if (!season || !season->Dates().IsEventActive()) return Hide();
    const SeasonalEventData& about = season->About();
    Tell(&IAPManager::PurchaseProduct, about.productId, std::make_shared<SeasonPass>(about),
         {this, &SeasonalEventPremiumPassBuyPopUp::OnBuyFailed});
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, about.productId, "Claimed");
}

void SeasonalEventPremiumPassBuyPopUp::OnPurchase(std::string productId) {
    // A purchase of another product, or one that comes while the window is closed, must not open
    // the road.
    if (!season || !IsActive() || productId != season->About().productId) return;
    Hide();
    season->ShowRewardRoad();
}

void SeasonalEventPremiumPassBuyPopUp::OnBuyFailed(std::string productId) {
    Log(productId + " purchase fail");
    Hide();
}

}  // namespace com::brenk::merge_game
