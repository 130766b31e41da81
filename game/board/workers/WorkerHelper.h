#pragma once

#include "game/core/managers/Hook.h"
#include "game/core/managers/Manager.h"
#include "game/core/time/Countdown.h"

namespace com::brenk::merge_game {

class BaseItem;
class InstantWorker;

// Opens the window that sells extra workers; false: not now.
inline Hook<bool()> offerExtraWorkers;

// Workers that were bought for some days.
struct ExtraWorkerDataConfig {
    Countdown endTime;
    int extraAddBuilderCount = 0;
    FIELDS(endTime, extraAddBuilderCount)
};

// An offer of extra workers.
struct ExtraWorkerSlotDataConfig {
    std::string extraWorkerIapId;
    int extraWorkerDays = 0;
    int extraAddBuilderCount = 0;
    FIELDS(extraWorkerIapId, extraWorkerDays, extraAddBuilderCount)
};

// The workers of the island: how many are free, and who works on what. Items ask for one through their `UseWorker`.
// It also knows the instant workers that lie on the board.
class WorkerHelper : public Manager<WorkerHelper> {
public:
    // Whether a free worker comes. `canSendEventToDailyTask`: the player asked for it. Then it counts for quests and
    // the tasks of the day, and when nobody is free he is told, or offered more workers.
    bool UseWorker(BaseItem& item, bool canSendEventToDailyTask);
    void FreeWorker(BaseItem& item, bool canSendEventToDailyTask);
    bool WokerInUse(const BaseItem& item) const;
    bool IsWorkerAvailable() const { return AvailableWorker() > 0; }
    int AvailableWorker() const { return std::max(0, DefaultWorkerCount() - int(workerUseItem.size())); }
    int DefaultWorkerCount() const;  // with those that were bought
    const std::vector<Ref<BaseItem>>& WorkerUseItem() const { return workerUseItem; }
    const Template& Builder() const { return transformBuilder; }  // the figure that shows on a busy item

    void AddInstantWokerValue(InstantWorker& worker);
    void RemoveInstaceWorker(InstantWorker& worker);
    int InstantWorkerCount() const { return int(instantWorkersList.size()); }
    InstantWorker* GetInstantWorkerWithLeastTime() const;  // may be none
    void OnInstantWorkUse() { onInstantWorkerUse.Raise(); }
    void OnInstantWorkTap() { onInstantWorkerTap.Raise(); }

    bool IsExtraWorkerBuy() const { return data.extraAddBuilderCount > 0; }
    bool IsExtraWorkerUnlock() const;
    bool IsEnableExtraWorker() const;
    int ExtraWorkerUnlockLevel() const { return extraWorkerUnlockLevel; }
    void ExtraWorkerBuySuccess(const std::string& id, const ExtraWorkerSlotDataConfig& config);

    // Called with the number of free workers.
    void RegisterOnValueChangeEvent(CallbackWith<int> callback) { onValueChange.Add(std::move(callback)); }
    void RemoveOnValueChangeEvent(const CallbackWith<int>& callback) { onValueChange.Remove(callback); }
    // Called with that number, too, when an instant worker comes or goes.
    void RegisterOnInstanceWorkerValueChangeEvent(CallbackWith<int> callback) {
        onInstanceWorkerValueChange.Add(std::move(callback));
    }
    void RemoveOnInstaceWorkerValueChangeEvent(const CallbackWith<int>& callback) {
        onInstanceWorkerValueChange.Remove(callback);
    }
    // Called each second with how long the bought ones stay.
    void RegisterOnExtraWorkerTimerChange(CallbackWith<TimeSpan> callback) {
        onExtraWorkerTimerChange.Add(std::move(callback));
    }
    void DeregisterOnExtraWorkerTimerChange(const CallbackWith<TimeSpan>& callback) {
        onExtraWorkerTimerChange.Remove(callback);
    }
    void RegisterOnNoneFree(Callback callback) { onNoneFree.Add(std::move(callback)); }  // somebody asked in vain
    void RegisterOnInstantWorkUse(Callback callback) { onInstantWorkerUse.Add(std::move(callback)); }
    void RemoveOnInstantWorkUse(const Callback& callback) { onInstantWorkerUse.Remove(callback); }
    void RegisterOnInstantWorkTap(Callback callback) { onInstantWorkerTap.Add(std::move(callback)); }
    void RemoveOnInstantWorkTap(const Callback& callback) { onInstantWorkerTap.Remove(callback); }

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<WorkerHelper>, transformBuilder, defaultWorkerCount, extraWorkerUnlockLevel)

private:
    void OnAllAreaItemLoad() { TellFree(); }
    void TellFree() { onValueChange.Raise(AvailableWorker()); }
    void TellNoneFree();
    bool IsShowExtraWorkerView();
    Routine Timer();
    void OnTick(TimeSpan left) { onExtraWorkerTimerChange.Raise(left); }
    void OnTimerEnd();
    void SaveData() const;

    Template transformBuilder;
    int defaultWorkerCount = 2;
    int extraWorkerUnlockLevel = 6;
    std::vector<Ref<BaseItem>> workerUseItem;  // in the order in which they got one
    std::vector<Ref<InstantWorker>> instantWorkersList;
    ExtraWorkerDataConfig data;
    int extraWorkerPopupShowCount = 0;  // since the scene began
    RoutineRun countdown;

    Listeners<> onInstantWorkerUse;
    Listeners<> onInstantWorkerTap;
    Listeners<int> onValueChange;
    Listeners<int> onInstanceWorkerValueChange;
    Listeners<TimeSpan> onExtraWorkerTimerChange;
    Listeners<> onNoneFree;
};

}  // namespace com::brenk::merge_game
