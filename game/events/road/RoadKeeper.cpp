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

// A present that waits opens the road at each arrival; else the road only invites.
void RoadKeeper::Greet() {
    const Callback open{this, &RoadKeeper::ShowRewardRoad};
    if (Progress().IsRewardRemainClaim()) return Tell(&Greetings::Add, open);
    Tell(&Greetings::Invite, GetEventTitle(), Dates().endDate, open);
}

void RoadKeeper::NoteSeen() { Tell(&Greetings::Remember, GetEventTitle(), Dates().endDate); }

// The presents are saved as fetched in the frame in which they are put aside for the player: none is lost or comes
// twice.
void RoadKeeper::GiveAllRemainReward() {
    Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, Progress().TakeRewards(), true);
    SaveData();
    SetNotification(false);
    if (!Progress().isEventOver && IsLastCall()) OnEventEnds();
}

}  // namespace com::brenk::merge_game
