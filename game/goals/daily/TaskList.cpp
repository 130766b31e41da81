/*
 * Holds the tasks of the day next to the saved record of their progress, which is keyed by task
 * id. Load fetches the record and Restore then picks the running tasks out of it, while Begin
 * replaces both with a new set. Counting changes only the tasks, so SaveData has to follow for
 * progress to reach the record.
 */
#include "game/goals/daily/TaskList.h"

#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

std::vector<DailyTask> FindTasks(const TaskCatalogue& all, const std::vector<int>& ids) {
    std::vector<DailyTask> found;
    // The result follows the order of the ids, and an id that the catalogue lacks is skipped.
    for (int id : ids) {
        const auto task = std::ranges::find(*all, id, [](auto& one) { return one->id; });
        if (task != all->end()) found.push_back(*task);
    }
    return found;
}

void TaskList::Load() { dailyTaskServerData = DataManager::Instance->GetLocalSavedDailyTaskData(); }

// Tasks that are unknown here stay in the record. All are in the list before the first one begins, as some ask for it.
void TaskList::Restore(const std::vector<DailyTask>& known, const Callback& onCounted) {
    const auto& saved = *dailyTaskServerData.taskData;
    for (auto& [id, _] : saved) {
        const auto task = std::ranges::find(known, id, [](auto& one) { return one->id; });
        if (task != known.end()) currentTasks.push_back(*task);
    }
    for (const DailyTask& task : currentTasks) {
        TaskProgress progress;
        FromText(saved.at(task->id), progress);
        task->onCounted = onCounted;
        task->Init(progress);
    }
}

void TaskList::Begin(std::vector<DailyTask> tasks, const Callback& onCounted) {
    // The reset comes before any Init, since a task drawn again may be the same object and would
    // lose its fresh start.
    for (const DailyTask& old : currentTasks) old->ResetTask();
    currentTasks = std::move(tasks);
    dailyTaskServerData.taskData->clear();
    for (const DailyTask& task : currentTasks) {
        task->onCounted = onCounted;
        task->Init({});
    }
}

bool TaskList::Count(const Deed& deed) {
    bool isCounted = false;
    // The |= doesn't stop at the first hit, so one deed can bring several tasks on.
    for (const DailyTask& task : currentTasks) isCounted |= task->UpdateTask(deed);
    return isCounted;
}

void TaskList::SaveData() {
    for (const DailyTask& task : currentTasks)
        (*dailyTaskServerData.taskData)[task->id] = ToText(task->GetTaskSaveData());
    DataManager::Instance->SaveDailyTaskToLocalData(dailyTaskServerData);
}

void TaskList::DeregisterEvents() {
    for (const DailyTask& task : currentTasks) task->DeregisterEvent();
}

bool TaskList::IsAllRewardClaim() const {
    // all_of is true for an empty list, but a day without tasks must not count as done.
    return !currentTasks.empty() && std::ranges::all_of(currentTasks, &BaseTask::IsClaimReward);
}

}  // namespace com::brenk::merge_game
