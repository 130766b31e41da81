#include "game/events/timed/TimedEvent.h"

namespace com::brenk::merge_game {

// The same deed can count in two ways.
void TimedEvent::OnDeed(const Deed& deed) {
    const auto& points = About().points;
    if (!points || !Dates().IsEventActive()) return;
    for (const EventBehaviourType behaviour : BehavioursOf(deed.what))
        if (const int earned = points->GetEventPoints(deed, behaviour); earned > 0) Earn(behaviour, earned, deed.where);
}

}  // namespace com::brenk::merge_game
