#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/daily/TaskList.h"

namespace com::brenk::merge_game {

// Counts what is done on the second island towards the small jobs of the day. They are drawn, seen and paid at home.
class MetaDailyTaskManager : public Manager<MetaDailyTaskManager> {
public:
    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;

    FIELDS_OF(Manager<MetaDailyTaskManager>, allTasks, known)

private:
    void OnDeed(const Deed& deed);
    void SaveData() { tasks.SaveData(); }

    TaskCatalogue allTasks = std::make_shared<std::vector<DailyTask>>();
    std::vector<int> known;  // those that can be done here, by their ids
    TaskList tasks;
    DeedEar deeds;
};

}  // namespace com::brenk::merge_game
