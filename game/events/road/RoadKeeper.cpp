#include "game/events/road/RoadKeeper.h"

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/time/Countdown.h"
#include "game/core/views/Greetings.h"

namespace com::brenk::merge_game {

// A clock that is set back meanwhile puts a date off.
Routine RoadKeeper::Live() {
    co_await TickUntil(*this, Dates().eventAnnouncementDate, {});
    if (Dates().IsEventHasbeenAnouced()) Announce();
    do co_await TickUntil(*this, Dates().startDate, {});
    while (!Dates().HasBegun());
    HideInfo();
    if (Dates().IsEventActive()) Begin();
    do co_await TickUntil(*this, Dates().endDate, {});
    while (!Dates().IsEventEnded());
    HideInfo();
    CheckEventEnds();
}

void RoadKeeper::BuyGoldenTicket() {
    Progress().isTicketBuy = true;
    SaveData();
}

void RoadKeeper::Greet() {
    Tell(&Greetings::Invite, GetEventTitle(), Dates().endDate, {this, &RoadKeeper::ShowRewardRoad},
         Progress().IsRewardRemainClaim());
}

// The presents are saved as fetched in the frame in which they are put aside for the player: none is lost or comes
// twice.
void RoadKeeper::GiveAllRemainReward() {
    Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, Progress().TakeRewards(), true);
    SaveData();
    SetNotification(false);
    if (!Progress().isEventOver && IsLastCall()) OnEventEnds();
}

}  // namespace com::brenk::merge_game
