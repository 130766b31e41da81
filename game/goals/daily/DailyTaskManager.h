#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/daily/DailyMissionType.h"

namespace com::brenk::merge_game {

// Counts what the player does towards the tasks of the day.
class DailyTaskManager : public SerializedManager<DailyTaskManager> {
public:
    void UpdateTask(DailyMissionType type, int value);
    bool IsFinishTaskRewardClaim() const;  // false while a finished task still has its reward
    void SetArrowConfig(bool clicked);

    FIELDS_OF(SerializedManager<DailyTaskManager>)
};

}  // namespace com::brenk::merge_game
