#pragma once

#include "game/board/find/FindAction.h"
#include "game/core/catalogue/UnlockRewards.h"
#include "game/core/managers/Hook.h"

namespace com::brenk::merge_game {

struct Deed;

// How far a task is, as it is saved.
struct TaskProgress {
    int CurrentCounter = 0;
    bool IsClaimReaward = false;
    bool IsFinishTask = false;
    FIELDS(CurrentCounter, IsClaimReaward, IsFinishTask)
};

// Something small to do today: what it is, how often, and what it pays. Its kinds differ in what they count.
class BaseTask : public Referable {
public:
    int id = 0;
    Picture iconImage;
    std::string lableStringText;  // a term
    std::string myMissionType;    // what reports call it
    int totalCount = 1;
    int unlockLevel = 0;            // of the player, counted from 0
    std::optional<int> untilLevel;  // from that level on, larger tasks take its place
    UnlockRewardsConfig reward;
    FindActions findActions;  // show the player where to go on

    Callback onCounted;  // told when it has counted something that nobody reported

    virtual void Init(const TaskProgress& saved);       // begins, or goes on from there
    virtual void DeregisterEvent() {}                   // listens no longer
    virtual int Steps(const Deed&) const { return 0; }  // by which a deed brings the task on; below 0: takes it back
    virtual bool IsUnlockTask() const;                  // whether the player can do it by now

    bool UpdateTask(const Deed& deed);  // whether that changed how far it is
    void RememberClaim();
    void ResetTask();

    int CurrentCount() const { return progress.CurrentCounter; }
    bool IsFinishTask() const { return CurrentCount() >= totalCount; }
    bool IsClaimReward() const { return progress.IsClaimReaward; }
    bool DoesRewardWait() const { return IsFinishTask() && !IsClaimReward(); }
    const TaskProgress& GetTaskSaveData() const { return progress; }
    std::string GetRewardString() const;  // as a line of icons and numbers

    FIELDS(id, iconImage, lableStringText, totalCount, unlockLevel, untilLevel, reward, findActions)

protected:
    void Add(int value);  // it may be less than nothing
    void CountTo(int value);
    virtual void FinishTask();

private:
    TaskProgress progress;
};

using DailyTask = std::shared_ptr<BaseTask>;

inline Hook<void(const BaseTask&)> announceDone;  // to the player, who may look elsewhere

}  // namespace com::brenk::merge_game
