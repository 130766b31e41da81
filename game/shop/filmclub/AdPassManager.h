#pragma once

#include "game/core/managers/Manager.h"
#include "game/core/time/Countdown.h"
#include "game/shop/filmclub/AdPassTask.h"

namespace com::brenk::merge_game {

// The film club: a few presents, each for a film, for coins or for nothing, and new ones every few hours.
class AdPassManager : public Manager<AdPassManager> {
public:
    using Tasks = std::vector<std::shared_ptr<BaseAdPassTask>>;

    static bool IsAdPassAvailabel();
    const Tasks& CurrentTasks() const { return currentTasks; }
    const Countdown& Renewal() const { return record.endTime; }

    bool UpdateTask(int taskId);  // one step further; false where no such task waits for one
    void Claim(BaseAdPassTask& task, const Component& from);

    void OnStarted() override;

    FIELDS_OF(Manager<AdPassManager>, taskDataAccordingToLevel)

private:
    // What is saved of the film club: by the number of a task, its progress as text.
    struct AdPassTaskDataConfig {
        OrderedMap<int, std::string> slotData;
        Countdown endTime;
        FIELDS(slotData, endTime)
    };

    void Init();
    void Load();
    void Save();
    void Renew();
    Routine RenewAgainAndAgain();

    OrderedMap<int, Tasks> taskDataAccordingToLevel;  // the last list serves the levels that have none
    Tasks currentTasks;
    AdPassTaskDataConfig record;
    RoutineRun run;
};

}  // namespace com::brenk::merge_game
