#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/EventBehaviourType.h"

namespace com::brenk::merge_game {

class BaseCell;

// The tournament against other players.
class LeaderBoardManager : public Manager<LeaderBoardManager> {
public:
    void UpdateEventPoint(int itemId, int level, BaseCell& cell, const std::vector<EventBehaviourType>& actions);
    void UpdateEventPoint(int energyCount, BaseCell& cell, const std::vector<EventBehaviourType>& actions);

    FIELDS_OF(Manager<LeaderBoardManager>)
};

}  // namespace com::brenk::merge_game
