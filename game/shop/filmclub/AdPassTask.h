#pragma once

#include "game/board/rewards/RewardRecords.h"
#include "game/core/currencies/Counted.h"

namespace com::brenk::merge_game {

// How far a task is, as it is saved.
struct AdPassProgress {
    int CurrentCount = 0;
    bool IsClaimedReward = false;
    FIELDS(CurrentCount, IsClaimedReward)
};

// A present of the film club, and what one does for it: so many steps. Its kinds differ in what a step takes.
class BaseAdPassTask : public Referable {
public:
    int taskId = 0;
    int totalCount = 1;                       // steps
    ItemIdAndLevelConfig itemIdandLevel;      // what the present is, or looks like
    int itemAmount = 1;                       // how much of it
    std::optional<Counted> adPassRewardType;  // in place of things
    AdPassProgress progress;

    virtual std::pair<Counted, int> GetPurchaseAmount() const { return {}; }  // of a step
    virtual std::string SetFindButtonText() const { return {}; }              // in place of that amount
    virtual void OnFindButtonClick() = 0;
    virtual bool IsFree() const { return false; }

    bool IsFinishedTask() const { return progress.CurrentCount >= totalCount; }
    bool DoesPresentWait() const { return IsFinishedTask() && !progress.IsClaimedReward; }
    bool CanBeHadForNothing() const { return DoesPresentWait() || (!IsFinishedTask() && IsFree()); }

    FIELDS(taskId, totalCount, itemAmount, itemIdandLevel, adPassRewardType)

protected:
    void Advance() const;
};

}  // namespace com::brenk::merge_game
