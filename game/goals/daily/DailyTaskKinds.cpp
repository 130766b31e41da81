/*
 * Defines the kinds of daily tasks and registers them under BaseTask. Most are aliases of DeedTask
 * or MergeTask that differ in their template arguments alone, while UseGnome works out its own
 * steps from a deed. AdWatch and CompleteAll leave Steps at 0 and listen instead: they register in
 * Init, count in their callbacks and let go in DeregisterEvent. CompleteAll hears from
 * DailyTaskManager, so claiming one task can finish another.
 */
#include "game/goals/daily/DailyTaskManager.h"
#include "game/goals/daily/DeedTask.h"
#include "game/services/ads/AdManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"

namespace com::brenk::merge_game {

namespace {

// --- Deeds ---

using MarketPurchase = DeedTask<"MarketPurchase", Doing::BuyInMarket>;
using ChopObstacle = DeedTask<"ChopObstacle", Doing::Dig, Doing::DrawWater>;
using OpenChest = DeedTask<"OpenChest", Doing::OpenChest>;
using CollectIngredients = DeedTask<"CollectIngredients", Doing::PickFood>;
using CollectPixie = DeedTask<"CollextPixie", Doing::TapPixie>;
using RemoveObstacle = DeedTask<"RemoveObstacle", Doing::ClearCrop>;
using CompleteOrder = DeedTask<"CompleteOrder", Doing::Cook>;
using SpendTalisman = DeedTask<"SpendTalisman">;  // nobody has any
using CollectCoin = DeedTask<"CollectCoin", Doing::EarnCoins>;
using CollectGem = DeedTask<"CollectGem", Doing::EarnCoins>;  // promises gems, but means coins
using SpendCoin = DeedTask<"SpendCoin", Doing::SpendCoins>;
using SpendGem = DeedTask<"SpendGem", Doing::SpendGems>;
using UseEnergy = DeedTask<"UseEnergy", Doing::SpendEnergy>;
REGISTER_KIND(MarketPurchase, BaseTask)
REGISTER_KIND(ChopObstacle, BaseTask)
REGISTER_KIND(OpenChest, BaseTask)
REGISTER_KIND(CollectIngredients, BaseTask)
REGISTER_KIND(CollectPixie, BaseTask)
REGISTER_KIND(RemoveObstacle, BaseTask)
REGISTER_KIND(CompleteOrder, BaseTask)
REGISTER_KIND(SpendTalisman, BaseTask)
REGISTER_KIND(CollectCoin, BaseTask)
REGISTER_KIND(CollectGem, BaseTask)
REGISTER_KIND(SpendCoin, BaseTask)
REGISTER_KIND(SpendGem, BaseTask)
REGISTER_KIND(UseEnergy, BaseTask)

using MergeAny = MergeTask<"MergeObject", 3, MergeCount::Merges>;
using MergeThreeObject = MergeTask<"MergeObject", 3, MergeCount::Things>;
using MergeFiveObject = MergeTask<"MergeObject", 5, MergeCount::Merges>;
// The three share the name "MergeObject", so the name alone doesn't tell them apart.
REGISTER_KIND(MergeAny, BaseTask)
REGISTER_KIND(MergeThreeObject, BaseTask)
REGISTER_KIND(MergeFiveObject, BaseTask)

// Who calls a gnome back has not used him.
class UseGnome : public BaseTask {
public:
    UseGnome() { myMissionType = "UseGnoms"; }
    int Steps(const Deed& deed) const override {
        // Two sent and one called back leave a count of 1. CountTo holds the count at 0, so
        // calling back more than were sent takes nothing below that.
        return deed.what == Doing::SendWorker ? 1 : deed.what == Doing::CallWorkerBack ? -1 : 0;
    }
    FIELDS_OF(BaseTask)
};
REGISTER_KIND(UseGnome, BaseTask)

// --- Others ---

// Rewarded ads, watched to their end.
class AdWatch : public BaseTask {
public:
    AdWatch() { myMissionType = "AdWatch"; }

    void Init(const TaskProgress& saved) override {
        // The saved progress has to be in place first, as OnWatched adds to it.
        BaseTask::Init(saved);
        Tell(&AdManager::RegisterOnAdWatched, {this, &AdWatch::OnWatched});
    }
    void DeregisterEvent() override { Tell(&AdManager::DeregisterOnAdWatched, {this, &AdWatch::OnWatched}); }

    FIELDS_OF(BaseTask)

private:
    void OnWatched() {
        Add(1);
        // No deed passes through UpdateTask here, so its result can't tell that the count has
        // changed; this call does.
        onCounted();
    }
};
REGISTER_KIND(AdWatch, BaseTask)

// All other tasks of the day, with their rewards claimed.
class CompleteAll : public BaseTask {
public:
    CompleteAll() { myMissionType = "AllComplete"; }

    void Init(const TaskProgress& saved) override {
        BaseTask::Init(saved);
        // Without a manager the task neither listens nor changes its totalCount.
        if (!DailyTaskManager::Instance) return;
        // Leaves out this task itself: a day of 7 tasks asks for 6. The list of the day must be
        // set by now. For an empty list the result is 0 and not -1, which CountTo couldn't clamp
        // to.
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
        // Counted afresh from the claim flags, so a repeated call adds nothing twice. This task's
        // own claim is counted as well, but clamping holds 7 of 6 at 6. DailyTaskManager saves
        // right after raising the event, hence no onCounted.
        CountTo(int(std::ranges::count_if(tasks, [](auto& task) { return task->IsClaimReward(); })));
        Log(Text("CurrentCount ", CurrentCount(), "__ TotalCount", totalCount, "___", myMissionType));
    }

    void FinishTask() override {
        // Marks the task as finished and announces it before the report goes out with the start
        // time of the day.
        BaseTask::FinishTask();
        Tell(&AnalyticsEventManager::LogEvent_DailyTask_Engaged, "Finish",
             DailyTaskManager::Instance->StartTimeForGAEvent());
    }
};
REGISTER_KIND(CompleteAll, BaseTask)

}  // namespace
}  // namespace com::brenk::merge_game
