/*
 * Passes each task update to `NotBuiltYet` with the method's name, whatever its arguments.
 */
#include "game/meta/daily/MetaDailyTaskManager.h"

namespace com::brenk::merge_game {

void MetaDailyTaskManager::UpdateTask(DailyMissionType, int) { NotBuiltYet("MetaDailyTaskManager::UpdateTask"); }

}  // namespace com::brenk::merge_game
