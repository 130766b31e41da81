#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/daily/TaskList.h"

namespace com::brenk::merge_game {

// Where the tasks of a day come from: some to do while playing, some habits that change from day to day, and those that
// are there always.
enum class DailyTaskType { GamePlay, Habbit, Fix };

// The tasks of the day: draws new ones each midnight, counts what the player does towards them, and gives a present
// when all their rewards are claimed. The next day has another present, unless this one was left lying.
class DailyTaskManager : public Manager<DailyTaskManager> {
public:
    void SaveData() { tasks.SaveData(); }

    const std::vector<DailyTask>& CurrentTasks() const { return tasks.currentTasks; }
    bool IsAllRewardClaim() const { return tasks.IsAllRewardClaim(); }
    bool IsAllTaskFinish() const;

    // The reward of a task was claimed.
    void OnRewardClaim(BaseTask& task);
    void RegisterOnDailyTaskRewardClaim(CallbackWith<BaseTask*> callback) { onRewardClaim.Add(std::move(callback)); }
    void DeregisterOnDailyTaskRewardClaim(const CallbackWith<BaseTask*>& callback) { onRewardClaim.Remove(callback); }

    // The present of the day, and those of the days around it.
    const Rewards& ProgressRewards() const { return Day().progressReward; }
    int CurrentProgressIndex() const { return Day().currentProgressIndex; }
    bool IsGiveTodayReward() const { return Day().isGiveTodayReward; }
    void GiveAllTaskFinishReward();  // when all is claimed, once

    DateTime StartTimeForGAEvent() const;  // when the day's tasks were drawn

    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<DailyTaskManager>, allTasks, taskMapping, progressRewardMapping, firstTimeDailyTask,
              firstTimeProgressReward, gamePlayTaskCount, habbitTaskCount)

private:
    const DailyTaskDataConfig& Day() const { return *tasks.dailyTaskServerData.dailyTaskDataConfig; }
    DailyTaskDataConfig& Day() { return *tasks.dailyTaskServerData.dailyTaskDataConfig; }

    Routine WaitForInit();
    void InitTask();
    void FirstTimeDailyTaskInit();
    void ResetAllTask();
    void PayWhatIsDone();
    void BeginDay(std::vector<DailyTask> drawn);
    Routine Timer();
    TimeSpan LeftOfDay();

    std::vector<DailyTask> SetCurrentTask();
    std::vector<DailyTask> Draw(DailyTaskType from, int count, const std::vector<int>& except) const;
    void SetProgressIndex();
    void SetProgressReward();
    void OnDeed(const Deed& deed);
    void OnCounted();

    TaskCatalogue allTasks = std::make_shared<std::vector<DailyTask>>();
    OrderedMap<DailyTaskType, std::vector<int>> taskMapping;  // their ids
    OrderedMap<int, Rewards> progressRewardMapping;           // what the present of each day is drawn from
    std::vector<int> firstTimeDailyTask;                      // of a new player
    Rewards firstTimeProgressReward;
    int gamePlayTaskCount = 4;
    int habbitTaskCount = 2;

    TaskList tasks;
    Listeners<BaseTask*> onRewardClaim;
    RoutineRun timer;
    DeedEar deeds;
};

}  // namespace com::brenk::merge_game
