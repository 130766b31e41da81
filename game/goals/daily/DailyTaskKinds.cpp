#include "game/goals/daily/DailyTaskManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/producers/castles/CastleAndMineHelper.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

namespace {

// --- Deeds ---

template <DailyMissionType mission> class ReportedTask : public BaseTask {
public:
    ReportedTask() { myMissionType = mission; }
    void UpdateTask(int value, DailyMissionType type) override {
        if (type == myMissionType) Add(value);
    }
    FIELDS_OF(BaseTask)
};

using MarketPurchase = ReportedTask<DailyMissionType::MarketPurchase>;
using ChopObstacle = ReportedTask<DailyMissionType::ChopObstacle>;
using OpenChest = ReportedTask<DailyMissionType::OpenChest>;
using CollectIngredients = ReportedTask<DailyMissionType::CollectIngredients>;
using CollectPixie = ReportedTask<DailyMissionType::CollextPixie>;
using RemoveObstacle = ReportedTask<DailyMissionType::RemoveObstacle>;
using CompleteOrder = ReportedTask<DailyMissionType::CompleteOrder>;
using UseGnome = ReportedTask<DailyMissionType::UseGnoms>;
using SpendTalisman = ReportedTask<DailyMissionType::SpendTalisman>;
using CollectCoin = ReportedTask<DailyMissionType::CollectCoin>;
using CollectGem = ReportedTask<DailyMissionType::CollectGem>;
using SpendCoin = ReportedTask<DailyMissionType::SpendCoin>;
using SpendGem = ReportedTask<DailyMissionType::SpendGem>;
using UseEnergy = ReportedTask<DailyMissionType::UseEnergy>;
REGISTER_KIND(MarketPurchase, BaseTask)
REGISTER_KIND(ChopObstacle, BaseTask)
REGISTER_KIND(OpenChest, BaseTask)
REGISTER_KIND(CollectIngredients, BaseTask)
REGISTER_KIND(CollectPixie, BaseTask)
REGISTER_KIND(RemoveObstacle, BaseTask)
REGISTER_KIND(CompleteOrder, BaseTask)
REGISTER_KIND(UseGnome, BaseTask)
REGISTER_KIND(SpendTalisman, BaseTask)
REGISTER_KIND(CollectCoin, BaseTask)
REGISTER_KIND(CollectGem, BaseTask)
REGISTER_KIND(SpendCoin, BaseTask)
REGISTER_KIND(SpendGem, BaseTask)
REGISTER_KIND(UseEnergy, BaseTask)

// --- Merges of at least so many ---

enum class MergeCount { Merges, Things };

template <DailyMissionType mission, int atLeast, MergeCount count> class MergeTask : public BaseTask {
public:
    MergeTask() { myMissionType = mission; }
    void UpdateTask(int value, DailyMissionType type) override {
        if (type == myMissionType && value >= atLeast) Add(count == MergeCount::Merges ? 1 : value);
    }
    FIELDS_OF(BaseTask)
};

using MergeAny = MergeTask<DailyMissionType::MergeObject, 3, MergeCount::Merges>;
using MergeThreeObject = MergeTask<DailyMissionType::MergeObject, 3, MergeCount::Things>;
using MergeFiveObject = MergeTask<DailyMissionType::MergeObject, 5, MergeCount::Merges>;
REGISTER_KIND(MergeAny, BaseTask)
REGISTER_KIND(MergeThreeObject, BaseTask)
REGISTER_KIND(MergeFiveObject, BaseTask)

// --- The same, for who has come that far ---

template <class Task, auto isThere> class LaterTask : public Task {
public:
    bool IsUnlockTask() const override { return Ask(isThere); }
    FIELDS_OF(Task)
};

using CollectPropertyReward =
    LaterTask<ReportedTask<DailyMissionType::CollectPropertyReward>, &CastleAndMineHelper::IsFirstCastleConstructed>;
using UseAnyFactory = LaterTask<ReportedTask<DailyMissionType::UseAnyFactory>, &CastleAndMineHelper::IsFirstMineUnlock>;
using MetaAnimalFeed = LaterTask<ReportedTask<DailyMissionType::MetaAnimalFeed>, &MetaDataManager::IsMetaRewardLoad>;
using MetaItemMerge =
    LaterTask<MergeTask<DailyMissionType::MetaItemMerge, 3, MergeCount::Merges>, &MetaDataManager::IsMetaRewardLoad>;
REGISTER_KIND(CollectPropertyReward, BaseTask)
REGISTER_KIND(UseAnyFactory, BaseTask)
REGISTER_KIND(MetaAnimalFeed, BaseTask)
REGISTER_KIND(MetaItemMerge, BaseTask)

// --- Others ---

// Rewarded ads, watched to their end.
class AdWatch : public BaseTask {
public:
    AdWatch() { myMissionType = DailyMissionType::AdWatch; }

    void Init(const TaskProgress& saved) override {
        BaseTask::Init(saved);
        Tell(&AdManager::RegisterOnAdWatched, {this, &AdWatch::OnWatched});
    }
    void DeregisterEvent() override { Tell(&AdManager::DeregisterOnAdWatched, {this, &AdWatch::OnWatched}); }

    FIELDS_OF(BaseTask)

private:
    void OnWatched() {
        Add(1);
        onCounted();
    }
};
REGISTER_KIND(AdWatch, BaseTask)

// All others of the day, with their rewards claimed.
class CompleteAll : public BaseTask {
public:
    CompleteAll() { myMissionType = DailyMissionType::AllComplete; }

    void Init(const TaskProgress& saved) override {
        BaseTask::Init(saved);
        if (!DailyTaskManager::Instance) return;
        totalCount = std::max(int(DailyTaskManager::Instance->CurrentTasks().size()) - 1, 0);
        DailyTaskManager::Instance->RegisterOnDailyTaskRewardClaim({this, &CompleteAll::OnRewardClaim});
    }
    void DeregisterEvent() override {
        Tell(&DailyTaskManager::DeregisterOnDailyTaskRewardClaim, {this, &CompleteAll::OnRewardClaim});
    }

    FIELDS_OF(BaseTask)

private:
    void OnRewardClaim(BaseTask*) {
        const auto& tasks = DailyTaskManager::Instance->CurrentTasks();
        CountTo(int(std::ranges::count_if(tasks, [](auto& task) { return task->IsClaimReward(); })));
        Log(Text("CurrentCount ", CurrentCount(), "__ TotalCount", totalCount, "___", detail::WriteKey(myMissionType)));
    }

    void FinishTask() override {
        BaseTask::FinishTask();
        Tell(&AnalyticsEventManager::LogEvent_DailyTask_Engaged, "Finish",
             DailyTaskManager::Instance->StartTimeForGAEvent());
    }
};
REGISTER_KIND(CompleteAll, BaseTask)

}  // namespace
}  // namespace com::brenk::merge_game
