/*
 * Keeps the count of a task and its way from open to finished to claimed. A deed comes in through
 * UpdateTask, which asks the kind for its Steps; Add and CountTo then move the count, and CountTo
 * calls FinishTask when the total is reached.
 */
#include "game/goals/daily/BaseTask.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/Constant.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

bool BaseTask::IsUnlockTask() const {
    const int level = DataManager::Level().Value();
    // With unlockLevel 3 and untilLevel 6, the task is open at levels 3 to 5.
    return level >= unlockLevel && !(untilLevel && level >= *untilLevel);
}

void BaseTask::Init(const TaskProgress& saved) { progress = saved; }

void BaseTask::ResetTask() {
    DeregisterEvent();
    progress = {};
}

bool BaseTask::UpdateTask(const Deed& deed) {
    const int steps = Steps(deed), before = CurrentCount();
    if (steps != 0) Add(steps);
    // Compares the counts and not the steps, since clamping can swallow them: one more step at 5
    // of 5 returns false.
    return CurrentCount() != before;
}

void BaseTask::Add(int value) { CountTo(CurrentCount() + value); }

void BaseTask::CountTo(int value) {
    // Read before the count changes, so that FinishTask runs only on the way up: 4 of 5 plus 3 is
    // held at 5 and finishes, while a further step doesn't.
    const bool wasFinished = IsFinishTask();
    progress.CurrentCounter = std::clamp(value, 0, totalCount);
    if (IsFinishTask() && !wasFinished) FinishTask();
}

void BaseTask::FinishTask() {
    progress.IsFinishTask = true;
    announceDone(*this);
}

void BaseTask::RememberClaim() {
    progress.IsClaimReaward = true;
    Tell(&AnalyticsEventManager::LogEvent_DailyTask, myMissionType);
}

std::string BaseTask::GetRewardString() const {
    std::string line;
    if (reward.coins > 0) line += Text(Constant::CoinIcon, " ", reward.coins, " ");
    if (reward.gems > 0) line += Text(Constant::GemsIcon, " ", reward.gems, " ");
    if (reward.energy > 0) line += Text(Constant::EnergyIcon, " ", reward.energy, " ");
    return line;
}

}  // namespace com::brenk::merge_game
