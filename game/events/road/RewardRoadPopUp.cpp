/*
 * Draws a star road from its progress: the bar towards the next step, one view per step, and
 * either the ticket button or the sign that it was bought. SetView rebuilds all of it from
 * scratch, so it can run again after a purchase.
 */
#include "game/events/road/RewardRoadPopUp.h"

#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(EventRewardView)

void EventRewardView::SetRewardSlots(const EventRewardConfig& step, const RoadProgress& progress) {
    const bool isReached = progress.IsReached(step);
    ShowRewards(step, progress);
    indexText->text = isReached ? "" : Text(step.index);
    // Addresses are compared, so `step` must be the element of the road itself, as in SetView's
    // loop; a copy would never be `next`.
    milestone->picture = isReached ? reached : &step == &progress.NextStep() ? next : ahead;
}

void RewardRoadPopUp::SetView() {
    const RoadProgress& progress = StarEvent().Progress();
    const int from = progress.GetPreviousIndexStar(), way = progress.GetCurrentIndexStar() - from;
    // With steps at 10 and 25 and 18 stars the bar shows 8/15; with 30 stars the cap keeps it at
    // 15/15.
    const int come = std::min(progress.curruntPoint - from, way);
    fillBar->Fill(float(come) / float(way));
    fillBarText->text = Text(come, "/", way);
    steps->Clear();
    for (const EventRewardConfig& step : *progress.road) steps->Add<EventRewardView>().SetRewardSlots(step, progress);
    if (!ticketButton) return;
    ticketButton->object.SetActive(StarEvent().IsTicketOnSale());
    ticketButton->Ask(StarEvent(), {this, &RewardRoadPopUp::OnTicketBuy});
    activatedButton->SetActive(progress.isTicketBuy);
}

void RewardRoadPopUp::OnTicketBuy() {
    if (auto* offer = GameplayUIManager::Find<GoldenTicketBuyView>())
        offer->Show(StarEvent(), {this, &RewardRoadPopUp::OnTicketViewClosed});
}

// Runs however the ticket window was closed, so the progress has to tell whether a ticket was
// bought.
void RewardRoadPopUp::OnTicketViewClosed() {
    if (IsActive() && event->Progress().isTicketBuy) OnTicketBought();
}

}  // namespace com::brenk::merge_game
