#include "game/goals/daily/TaskList.h"

#include "game/core/realm/Realm.h"
#include "game/core/save/DataManager.h"

namespace com::brenk::merge_game {

namespace {

// What tasks call a deed; nothing: none asks for it.
std::vector<DailyMissionType> NamesOf(Doing what) {
    switch (what) {
        case Doing::Merge:
            return {Realm::Here().Island() == GameType::MetaGame ? DailyMissionType::MetaItemMerge
                                                                 : DailyMissionType::MergeObject};
        case Doing::Dig:
        case Doing::DrawWater:
            return {DailyMissionType::ChopObstacle};
        case Doing::ClearCrop:
            return {DailyMissionType::RemoveObstacle};
        case Doing::OpenChest:
            return {DailyMissionType::OpenChest};
        case Doing::EmptyMine:
            return {DailyMissionType::UseAnyFactory};
        case Doing::EmptyCastle:
            return {DailyMissionType::CollectPropertyReward};
        case Doing::PickFood:
            return {DailyMissionType::CollectIngredients};
        case Doing::Cook:
            return {DailyMissionType::CompleteOrder};
        case Doing::BuyInMarket:
            return {DailyMissionType::MarketPurchase};
        case Doing::TapPixie:
            return {DailyMissionType::CollextPixie};
        case Doing::SendWorker:
        case Doing::CallWorkerBack:
            return {DailyMissionType::UseGnoms};
        case Doing::EarnCoins:  // the second one promises gems, but means coins
            return {DailyMissionType::CollectCoin, DailyMissionType::CollectGem};
        case Doing::SpendCoins:
            return {DailyMissionType::SpendCoin};
        case Doing::SpendGems:
            return {DailyMissionType::SpendGem};
        case Doing::SpendEnergy:
            return {DailyMissionType::UseEnergy};
        case Doing::GiveDew:
            return {DailyMissionType::MetaAnimalFeed};
        default:
            return {};
    }
}

}  // namespace

std::vector<DailyTask> FindTasks(const TaskCatalogue& all, const std::vector<int>& ids) {
    std::vector<DailyTask> found;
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
    for (const DailyTask& old : currentTasks) old->ResetTask();
    currentTasks = std::move(tasks);
    dailyTaskServerData.taskData->clear();
    for (const DailyTask& task : currentTasks) {
        task->onCounted = onCounted;
        task->Init({});
    }
}

bool TaskList::Count(const Deed& deed) {
    const int value = deed.what == Doing::CallWorkerBack ? -1 : deed.count;
    bool isCounted = false;
    for (DailyMissionType mission : NamesOf(deed.what))
        for (const DailyTask& task : currentTasks) {
            const int before = task->CurrentCount();
            task->UpdateTask(value, mission);
            isCounted |= task->CurrentCount() != before;
        }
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
    return !currentTasks.empty() && std::ranges::all_of(currentTasks, &BaseTask::IsClaimReward);
}

}  // namespace com::brenk::merge_game
