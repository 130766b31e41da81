/*
 * Fills the road window of a star event with its picture and texts, and gives one button three
 * uses. The label chosen in SetView() and the action in OnShowButtonClick() test the same
 * conditions in the same order, so a change to one needs the same change in the other: fetching
 * what waits comes first, then closing on the last call, then the explanation.
 */
#include "game/events/timed/passive/RushEventPopUp.h"

#include "game/events/timed/passive/PassiveEvent.h"

namespace com::brenk::merge_game {

REGISTER(RushEventPopUp)

void RushEventPopUp::SetView() {
    RewardRoadPopUp::SetView();
    const PassiveEventData& about = dynamic_cast<PassiveEvent&>(*event).About();
    mainLogoImage->picture = about.logoImage;
    discriptionText->SetTerm(event->Dates().IsEventEnded() ? "Event ended" : about.eventDiscription);
    showButtonText->SetTerm(IsRewardRemainClaim() ? "Claim" : event->IsLastCall() ? "Ok" : "How it goes");
}

void RushEventPopUp::OnShowButtonClick() {
    if (IsRewardRemainClaim()) return Fetch();
    event->IsLastCall() ? Hide() : dynamic_cast<PassiveEvent&>(*event).ShowInfo();
}

// Whoever is at the end of the road without the golden ticket is offered it.
void RushEventPopUp::OnViewShowDone() {
    RewardRoadPopUp::OnViewShowDone();
    constexpr float kSecondsToLook = 0.75f;
    if (StarEvent().Progress().IsReachMaxLevel() && !event->Progress().isTicketBuy)
        Delay(kSecondsToLook, {this, &RushEventPopUp::OfferTicket});
}

void RushEventPopUp::OfferTicket() {
    // Another window may have come up during the 0.75 seconds; then the offer is dropped.
    if (LastOpenView() == this) OnTicketBuy();
}

}  // namespace com::brenk::merge_game
