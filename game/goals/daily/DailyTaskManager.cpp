#include "game/goals/daily/DailyTaskManager.h"

namespace com::brenk::merge_game {

void DailyTaskManager::UpdateTask(DailyMissionType, int) { NotBuiltYet("DailyTaskManager::UpdateTask"); }

bool DailyTaskManager::IsFinishTaskRewardClaim() const {
    return NotBuiltYet("DailyTaskManager::IsFinishTaskRewardClaim"), true;
}

void DailyTaskManager::SetArrowConfig(bool) { NotBuiltYet("DailyTaskManager::SetArrowConfig"); }

}  // namespace com::brenk::merge_game
