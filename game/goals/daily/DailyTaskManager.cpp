#include "game/goals/daily/DailyTaskManager.h"

namespace com::brenk::merge_game {

void DailyTaskManager::UpdateTask(DailyMissionType, int) { NotBuiltYet("DailyTaskManager::UpdateTask"); }

}  // namespace com::brenk::merge_game
