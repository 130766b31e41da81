#pragma once

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/deeds/Deeds.h"
#include "game/events/timed/EventBehaviourType.h"

namespace com::brenk::merge_game {

// What timed events call a deed; empty: none gives points for it.
std::vector<EventBehaviourType> BehavioursOf(Doing what);

// What an event gives points for, and how many.
struct EventPoints {
    // By what is done, chain and level. What has no entry here doesn't count in this event.
    OrderedMap<EventBehaviourType, OrderedMap<int, OrderedMap<int, int>>> eventStarPointData2;
    // By what is done, category and level, for things without points above.
    OrderedMap<EventBehaviourType, OrderedMap<ItemType, std::shared_ptr<std::vector<int>>>> defaultItemPoint;
    OrderedMap<int, int> eventEnergyStarPointData;  // for work, by the energy it takes; without an entry as many

    // What a deed brings when it counts as `behaviour`.
    int GetEventPoints(const Deed& deed, EventBehaviourType behaviour) const;

    FIELDS(eventStarPointData2, defaultItemPoint, eventEnergyStarPointData)

private:
    int GetDefaultPoint(const Deed& deed, EventBehaviourType behaviour) const;
};

}  // namespace com::brenk::merge_game
