#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// The bookkeeping of a day of tasks.
struct DailyTaskDataConfig {
    int currentProgressIndex = 0;
    DateTime endTime;
    bool isGiveTodayReward = false;
    std::vector<int> lastHabbiteTaskIds;
    std::vector<RewardConfig> progressReward;
    FIELDS(currentProgressIndex, endTime, isGiveTodayReward, lastHabbiteTaskIds, progressReward)
};

// What is saved of the daily tasks: the day, and each task's own record as JSON.
struct DailyTaskServerData {
    std::optional<OrderedMap<int, std::string>> taskData{std::in_place};
    std::optional<DailyTaskDataConfig> dailyTaskDataConfig{std::in_place};
    FIELDS(taskData, dailyTaskDataConfig)
};

}  // namespace com::brenk::merge_game
