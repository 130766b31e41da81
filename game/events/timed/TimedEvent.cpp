#include "game/events/timed/TimedEvent.h"

namespace com::brenk::merge_game {

// The same deed can count in two ways. Who comes back after the end still gets what was done in time.
void TimedEvent::OnDeed(const Deed& deed) {
    const auto& points = About().points;
    const DateTime when = Dates().IsEventEnded() ? deed.doneAt : TimeManager::Now();
    if (!points || !Dates().WasActive(when)) return;
    for (const EventBehaviourType behaviour : BehavioursOf(deed.what))
        if (const int earned = points->GetEventPoints(deed, behaviour); earned > 0)
            Earn(behaviour, earned, deed.where, when);
}

}  // namespace com::brenk::merge_game
