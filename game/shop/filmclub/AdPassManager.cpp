/*
 * Keeps the film club's current tasks, renews them when their countdown ends and saves how far
 * each one is. Init does nothing until the club is open to the player; then it loads the record
 * and starts the routine that calls Renew each time endTime is over. Steps come in through
 * UpdateTask and presents go out through Claim, and both change the task's progress before they
 * save. The tasks are shared with taskDataAccordingToLevel, so progress is written into the
 * configured tasks themselves.
 */
#include "game/shop/filmclub/AdPassManager.h"

#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/services/ads/AdConfigManager.h"
#include "game/services/ads/AdManager.h"
#include "game/shop/filmclub/AdPassView.h"

namespace com::brenk::merge_game {

REGISTER(AdPassManager)

namespace {

constexpr const char* kRecord = "AdPassData";

void ShowTasks() {
    if (auto* view = GameplayUIManager::Find<AdPassView>()) view->ShowTasks();
}

}  // namespace

bool AdPassManager::IsAdPassAvailabel() {
    if (!AdManager::IsAdEnable() || !AdConfigManager::Instance) return false;
    const AdPassConfig club = AdConfigManager::Instance->GetAdPassConfig();
    return club.isEnable && DataManager::Level().Value() >= club.unlockLevel;
}

// --- From one start of the game to the next ---

void AdPassManager::OnStarted() {
    DataManager::Level().RegisterOnCurrencyChangeEvent({this, [this](int) { Init(); }});
    Init();
}

void AdPassManager::Init() {
    // Init runs at the start and at every level change, so the club opens without a restart. A
    // second Load would append the same tasks to currentTasks again, and Renew needs at least one
    // list to fall back on.
    if (!IsAdPassAvailabel() || run.IsRunning() || taskDataAccordingToLevel.empty()) return;
    Load();
    run.StartOnce(RenewAgainAndAgain());
}

// Each task once, though it may stand in the lists of several levels.
void AdPassManager::Load() {
    FromText(PlayerPrefbsHelper::GetString(kRecord, ""), record);
    // A copy, because each id that is found gets removed from it while the record must keep them
    // all.
    auto saved = record.slotData;
    for (const auto& [level, tasks] : taskDataAccordingToLevel)
        for (const auto& task : tasks)
            if (const std::string* progress = saved.Find(task->taskId)) {
                FromText(*progress, task->progress);
                currentTasks.push_back(task);
                saved.Remove(task->taskId);
            }
}

// Tasks that content lacks stay in the record: they may be back at the next start.
void AdPassManager::Save() {
    for (const auto& task : currentTasks) record.slotData[task->taskId] = ToText(task->progress);
    PlayerPrefbsHelper::SetString(kRecord, ToText(record));
}

// --- New presents ---

Routine AdPassManager::RenewAgainAndAgain() {
    for (;;) {
        if (record.endTime.IsOver()) Renew();
        co_await TickUntil(*this, record.endTime, {});
    }
}

// What was earned, but not claimed, comes all the same.
void AdPassManager::Renew() {
    // This must precede the reset of progress, since Claim looks for finished, unclaimed tasks.
    // Claim also saves, which writes the current tasks back into slotData, so their removal needs
    // a loop of its own afterwards.
    for (const auto& task : currentTasks) Claim(*task, *this);
    for (const auto& task : currentTasks) record.slotData.Remove(task->taskId);
    const Tasks* mine = taskDataAccordingToLevel.Find(DataManager::Level().Value());
    currentTasks = mine ? *mine : taskDataAccordingToLevel.back().second;
    for (const auto& task : currentTasks) task->progress = {};
    // A configured time of 0 hours still gives 1 * 3600 seconds, so the countdown is not over as
    // soon as it begins.
    record.endTime.Begin(std::max(1, AdConfigManager::Instance->GetAdPassConfig().resetTimeInHours) * 3600);
    Save();
    ShowTasks();
}

// --- What the player does for them ---

bool AdPassManager::UpdateTask(int taskId) {
    // A finished task does not match, so with a totalCount of 3 the count stops at 3 and a fourth
    // step returns false.
    const auto waits = [=](const auto& task) { return task->taskId == taskId && !task->IsFinishedTask(); };
    const auto found = std::ranges::find_if(currentTasks, waits);
    if (found == currentTasks.end()) return false;
    ++(*found)->progress.CurrentCount;
    Save();
    ShowTasks();
    return true;
}

void AdPassManager::Claim(BaseAdPassTask& task, const Component& from) {
    auto* view = GameplayUIManager::Find<AdPassView>();
    if (!view || !task.DoesPresentWait()) return;
    // Marked and saved before the present is handed over, so that a second call finds nothing
    // waiting.
    task.progress.IsClaimedReward = true;
    Save();
    view->Receive(task, from);
}

}  // namespace com::brenk::merge_game
