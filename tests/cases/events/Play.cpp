/*
 * Moves time to the edges of events, earns points in them, and checks at rest that their buttons
 * and rewards agree with their dates. UntilNextChange gives the waiting time on which
 * SleepUntilNextChange builds its step.
 */
#include "game/core/views/GameplayUIManager.h"
#include "game/events/EventButtons.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/passive/PassiveEventManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "tests/runner/Words.h"

// Events in play at random: the player is away until one begins or ends, and earns more in them than he would.

using namespace com::brenk::merge_game;

namespace {

// Seconds until the next event begins or ends; 0: none does.
int UntilNextChange() {
    // 0 means that none has been found yet, so the first date ahead is taken as it is and later
    // ones only if they are sooner. Dates already past are skipped.
    double soonest = 0;
    for (RoadKeeper* event : Scenes::All<RoadKeeper>())
        for (const DateTime date : {event->Dates().startDate, event->Dates().endDate})
            if (const double ahead = (date - Clock::Now()).TotalSeconds(); ahead > 0)
                soonest = soonest > 0 ? std::min(soonest, ahead) : ahead;
    return int(soonest);
}

Json SleepUntilNextChange(Dice& dice) {
    // Lands up to 10 seconds before or 9 after the change: 100 seconds ahead gives 90 to 109. With
    // no change ahead, the result is -10 to 9, and a step comes only from 1 to 9.
    const int seconds = UntilNextChange() + dice.Below(20) - 10;
    return seconds > 0 ? Step("pause", seconds) : Json();
}

void EarnStars(const Json& points) {
    for (TimedEvent* event : Scenes::All<TimedEvent>()) event->AddEventPoint({4, 0, -5}, points.Int());
}

Json EarnSome(Dice& dice) {
    return Scenes::All<TimedEvent>().empty() ? Json() : Step("event points", 1 + dice.Below(400));
}

std::string EventsAstray() {
    // Lessons and open views may hold back a button or a reward, so nothing is judged until they
    // are over.
    if (!TutorialManager::IsOver() || BaseView::IsAnyViewOpen()) return {};
    for (TimedEvent* event : Scenes::All<TimedEvent>()) {
        const bool isRace = dynamic_cast<LeaderBoardEvent*>(event);
        const auto* button = isRace ? Ask(&EventButtons::GetLeaderBoardButtonTrasform, event->EventID())
                                    : Ask(&EventButtons::GetPasiveEventButtonTrasform, event->EventID());
        const std::string name = event->GetEventTitle();
        // An event may be finished before its end date, and then it needs no button.
        if (event->Dates().IsEventActive() && !event->Progress().isEventOver && !button)
            return name + " runs, but has no button";
        if (event->Dates().IsEventEnded() && button) return name + " is over, but has a button";
        if (event->Dates().IsEventEnded() && event->Progress().IsRewardRemainClaim())
            return name + " is over, and keeps presents for itself";
    }
    return {};
}

const AddWords kEvents({.steps = {{"event points", EarnStars}},
                        .atRest = {EventsAstray},
                        .ideas = {{2, SleepUntilNextChange}},
                        .gifts = {{2, EarnSome}}});

}  // namespace
