#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/daily/DailyMissionType.h"

namespace com::brenk::merge_game {

// Counts what the player does towards the second island's tasks.
class MetaDailyTaskManager : public Manager<MetaDailyTaskManager> {
public:
    void UpdateTask(DailyMissionType type, int value);

    FIELDS_OF(Manager<MetaDailyTaskManager>)
};

}  // namespace com::brenk::merge_game
