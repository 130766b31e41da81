#include "game/goals/daily/DailyTaskManager.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/daily/DailyTaskView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/notifications/BaseLocalNotification.h"

namespace com::brenk::merge_game {

REGISTER(DailyTaskManager)

namespace {
constexpr const char* kStartTime = "StartTimeDailyTaskForGAEvent";
}  // namespace

// --- From one start of the game to the next ---

void DailyTaskManager::OnCreated() {
    Manager::OnCreated();
    tasks.Load();
}

void DailyTaskManager::OnStarted() { Start(WaitForInit()); }

void DailyTaskManager::OnDestroyed() {
    tasks.DeregisterEvents();
    Manager::OnDestroyed();
}

// Which tasks can be done depends on what stands on the board. What was done while it loaded counts for them, and is
// saved with it.
Routine DailyTaskManager::WaitForInit() {
    co_await Until([] { return Ask(&AreaManager::HasLoaded); });
    InitTask();
    deeds.Listen({this, &DailyTaskManager::OnDeed});
}

void DailyTaskManager::InitTask() {
    tasks.Restore(*allTasks, {this, &DailyTaskManager::OnCounted});
    if (allTasks->empty()) return;  // it can't be read: today's jobs wait for a better start
    if (tasks.dailyTaskServerData.taskData->empty()) return FirstTimeDailyTaskInit();
    if (LeftOfDay() <= TimeSpan()) return ResetAllTask();
    if (ProgressRewards().empty()) SetProgressReward();
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->InitView();
    timer.Restart(Timer());
}

// --- From one day to the next ---

void DailyTaskManager::FirstTimeDailyTaskInit() {
    if (ProgressRewards().empty()) Day().progressReward = firstTimeProgressReward;
    BeginDay(FindTasks(allTasks, firstTimeDailyTask));
}

// Tasks that were done yesterday are paid, and so is the present for all of them, also when nobody has looked since.
void DailyTaskManager::ResetAllTask() {
    PayWhatIsDone();
    GiveAllTaskFinishReward();
    SetProgressIndex();
    BeginDay(SetCurrentTask());
    const DateTime now = TimeManager::Now();
    PlayerPrefbsHelper::SetString(kStartTime, ToText(now));
    Tell(&AnalyticsEventManager::LogEvent_DailyTask_Engaged, "Start", now);
}

// A task that is paid may complete another one.
void DailyTaskManager::PayWhatIsDone() {
    const auto next = [this] { return std::ranges::find_if(CurrentTasks(), &BaseTask::DoesRewardWait); };
    for (auto task = next(); task != CurrentTasks().end(); task = next()) {
        (*task)->RememberClaim();
        (*task)->reward.GiveReward();
        announceDone(**task);
        OnRewardClaim(**task);
    }
}

void DailyTaskManager::BeginDay(std::vector<DailyTask> drawn) {
    tasks.Begin(std::move(drawn), {this, &DailyTaskManager::OnCounted});
    Day().isGiveTodayReward = false;
    Day().endTime = TimeManager::Now().NextMidnight();
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->ShowNewTasks();
    timer.Restart(Timer());
    SaveData();
}

Routine DailyTaskManager::Timer() {
    for (TimeSpan left = LeftOfDay(); left > TimeSpan(); left = LeftOfDay()) {
        if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->SetTimer(left);
        co_await Seconds(1);
    }
    co_await Seconds(1);
    ResetAllTask();
}

// A day ends at midnight, also when the clock was set back meanwhile.
TimeSpan DailyTaskManager::LeftOfDay() {
    const DateTime now = TimeManager::Now();
    if (Day().endTime > now.NextMidnight()) {
        Day().endTime = now.NextMidnight();
        SaveData();
    }
    return Day().endTime - now;
}

DateTime DailyTaskManager::StartTimeForGAEvent() const {
    DateTime start;
    return FromText(PlayerPrefbsHelper::GetString(kStartTime, ""), start) ? start : TimeManager::Now();
}

// --- The draw ---

std::vector<DailyTask> DailyTaskManager::SetCurrentTask() {
    std::vector<DailyTask> drawn = Draw(DailyTaskType::GamePlay, gamePlayTaskCount, {});
    const auto habits = Draw(DailyTaskType::Habbit, habbitTaskCount, Day().lastHabbiteTaskIds);
    Day().lastHabbiteTaskIds.clear();
    for (const DailyTask& habit : habits) Day().lastHabbiteTaskIds.push_back(habit->id);
    const auto always = FindTasks(allTasks, taskMapping.Get(DailyTaskType::Fix));
    Append(drawn, habits);
    Append(drawn, always);
    return drawn;
}

// Fewer than `count`, when there aren't as many that the player can do.
std::vector<DailyTask> DailyTaskManager::Draw(DailyTaskType from, int count, const std::vector<int>& except) const {
    std::vector<DailyTask> drawn = FindTasks(allTasks, taskMapping.Get(from));
    std::erase_if(drawn, [&](auto& task) { return !task->IsUnlockTask() || Contains(except, task->id); });
    Random::Shuffle(drawn);
    drawn.resize(std::min(drawn.size(), size_t(std::max(count, 0))));
    return drawn;
}

// --- The present of the day ---

// Once the present of a day has been given, the next one is in turn; after the last one new presents are drawn.
void DailyTaskManager::SetProgressIndex() {
    if (ProgressRewards().empty()) SetProgressReward();
    const int days = int(ProgressRewards().size());
    int& today = Day().currentProgressIndex;
    if (today < 0 || today >= days) today = 0;
    if (!IsGiveTodayReward() || days == 0) return;
    today = (today + 1) % days;
    if (today == 0) SetProgressReward();
}

// Draws a present for each day. No two are of one chain, where there is a choice.
void DailyTaskManager::SetProgressReward() {
    Rewards& presents = Day().progressReward;
    presents.clear();
    for (int day = 0; day < int(progressRewardMapping.size()); ++day) {
        Rewards candidates = progressRewardMapping.Get(day);
        Random::Shuffle(candidates);
        const auto isNew = [&](const RewardConfig& one) {
            return std::ranges::count(presents, one.itemID, &RewardConfig::itemID) == 0;
        };
        std::ranges::partition(candidates, isNew);
        if (!candidates.empty()) presents.push_back(candidates.front());
    }
    SaveData();
}

void DailyTaskManager::GiveAllTaskFinishReward() {
    const int today = CurrentProgressIndex();
    if (!IsAllRewardClaim() || IsGiveTodayReward() || today < 0 || today >= int(ProgressRewards().size())) return;
    const RewardConfig present = ProgressRewards()[size_t(today)];
    Tell(&RewardBubbleHelper::AddNewBubble, {present});
    Tell(&AnalyticsEventManager::LogEvent_DailyTask_Present, "FinalRewardClaimed", present.itemID, present.level);
    Day().isGiveTodayReward = true;
    SaveData();
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->Hide();
}

// --- What the player does ---

// Who claims a reward earns coins: then the tasks keep their places under the finger.
void DailyTaskManager::OnDeed(const Deed& deed) {
    if (IsAllRewardClaim() || !tasks.Count(deed)) return;
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->SetTasksView(deed.what != Doing::EarnCoins);
    SaveData();
}

void DailyTaskManager::OnCounted() {
    if (auto* view = GameplayUIManager::Find<DailyTaskView>()) view->SetTasksView(false);
    SaveData();
}

void DailyTaskManager::OnRewardClaim(BaseTask& task) {
    onRewardClaim.Raise(&task);
    SaveData();
}

bool DailyTaskManager::IsAllTaskFinish() const { return std::ranges::all_of(CurrentTasks(), &BaseTask::IsFinishTask); }

namespace {

// The small jobs of the day are still to be done, in the evening.
class DailyTaskNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        constexpr TimeSpan kEvening = TimeSpan::Hours(22);
        if (!DailyTaskManager::Instance) return 0;
        const DateTime now = Clock::Now();
        const TimeSpan left = now.Date() + kEvening - now;
        const bool isToday = !DailyTaskManager::Instance->IsAllTaskFinish() && left >= TimeSpan();
        return (isToday ? left : left + Interval()).TotalSeconds();
    }
    TimeSpan Interval() const override { return TimeSpan::Days(1); }
};
REGISTER_KIND(DailyTaskNotify, BaseLocalNotification)

}  // namespace

}  // namespace com::brenk::merge_game
