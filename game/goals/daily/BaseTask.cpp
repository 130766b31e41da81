#include "game/goals/daily/BaseTask.h"

#include "game/core/save/DataManager.h"
#include "game/core/text/Constant.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/daily/DailyTaskView.h"
#include "game/hud/MainView.h"
#include "game/hud/topbar/TopbarView.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

namespace {

// Newcomers don't know the tasks yet, and who looks at them sees it there.
bool IsNewsToPlayer() {
    const auto* hud = GameplayUIManager::Find<MainView>();
    const Rect* button = hud ? hud->GetPointer(MainUIPointer::DailyTask) : nullptr;
    const auto* tasks = GameplayUIManager::Find<DailyTaskView>();
    return button && button->object.IsActive() && !(tasks && tasks->IsActive());
}

}  // namespace

bool BaseTask::IsUnlockTask() const { return DataManager::Level().Value() >= unlockLevel; }

void BaseTask::Init(const TaskProgress& saved) { progress = saved; }

void BaseTask::ResetTask() {
    DeregisterEvent();
    progress = {};
}

void BaseTask::Add(int value) { CountTo(CurrentCount() + value); }

void BaseTask::CountTo(int value) {
    const bool wasFinished = IsFinishTask();
    progress.CurrentCounter = std::clamp(value, 0, totalCount);
    if (IsFinishTask() && !wasFinished) FinishTask();
}

void BaseTask::FinishTask() {
    progress.IsFinishTask = true;
    auto* topbar = GameplayUIManager::Find<TopbarView>();
    if (topbar && IsNewsToPlayer()) topbar->ActiveDailyTaskCompletePopup(true, lableStringText);
}

void BaseTask::RememberClaim() {
    progress.IsClaimReaward = true;
    Tell(&AnalyticsEventManager::LogEvent_DailyTask, detail::WriteKey(myMissionType));
}

std::string BaseTask::GetRewardString() const {
    std::string line;
    if (reward.coins > 0) line += Text(Constant::CoinIcon, " ", reward.coins, " ");
    if (reward.gems > 0) line += Text(Constant::GemsIcon, " ", reward.gems, " ");
    if (reward.energy > 0) line += Text(Constant::EnergyIcon, " ", reward.energy, " ");
    return line;
}

}  // namespace com::brenk::merge_game
