#pragma once

#include "game/core/deeds/Deeds.h"
#include "game/core/save/DailyTaskRecords.h"
#include "game/goals/daily/BaseTask.h"

namespace com::brenk::merge_game {

// All tasks that there are. Islands share them, and each knows some.
using TaskCatalogue = std::shared_ptr<std::vector<DailyTask>>;
std::vector<DailyTask> FindTasks(const TaskCatalogue& all, const std::vector<int>& ids);

// The tasks of the day, and how far the player is with them. All islands share one saved record, and each counts for
// those of its tasks that it knows.
class TaskList {
public:
    std::vector<DailyTask> currentTasks;  // in the order in which they were drawn
    DailyTaskServerData dailyTaskServerData;

    void Load();
    void Restore(const std::vector<DailyTask>& known, const Callback& onCounted);
    void Begin(std::vector<DailyTask> tasks, const Callback& onCounted);  // in place of the old ones
    bool Count(const Deed& deed);                                         // whether that brought any task on
    void SaveData();
    void DeregisterEvents();

    bool IsAllRewardClaim() const;
};

}  // namespace com::brenk::merge_game
