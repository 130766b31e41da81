#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/EventBehaviourType.h"

namespace com::brenk::merge_game {

class BaseCell;

// The star event that runs beside the game.
class PassiveEventManager : public Manager<PassiveEventManager> {
public:
    void UpdateEventPoint(int itemId, int level, BaseCell& cell, const std::vector<EventBehaviourType>& actions);
    void UpdateEventPoint(int energyCount, BaseCell& cell, const std::vector<EventBehaviourType>& actions);

    FIELDS_OF(Manager<PassiveEventManager>)
};

}  // namespace com::brenk::merge_game
