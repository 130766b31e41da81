#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/daily/DailyMissionType.h"

namespace com::brenk::merge_game {

// Counts what the player does towards the tasks of the day.
class DailyTaskManager : public SerializedManager<DailyTaskManager> {
public:
    void UpdateTask(DailyMissionType type, int value);

    FIELDS_OF(SerializedManager<DailyTaskManager>)
};

}  // namespace com::brenk::merge_game
