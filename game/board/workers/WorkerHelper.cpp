/*
 * Keeps account of which items have a worker: UseWorker adds an item to the busy list, FreeWorker
 * takes it off, and the free count is the total less the length of that list. Instant workers have
 * a list of their own and don't add to the free count. Bought workers raise the total until their
 * countdown ends; their data is saved on purchase and again, cleared, at the end. Other classes
 * follow the changes through listener lists.
 */
#include "game/board/workers/WorkerHelper.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/workers/InstantWorker.h"
#include "game/board/workers/SpineWorker.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/DataManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/notifications/BaseLocalNotification.h"
#include "game/services/remote/FirebaseRemoteConfig.h"

namespace com::brenk::merge_game {

REGISTER(WorkerHelper)

void WorkerHelper::OnCreated() {
    Manager::OnCreated();
    if (const auto& saved = DataManager::Instance->GetExtraWorkerData()) FromText(*saved, data);
    // A negative saved number would lower the total of workers.
    data.extraAddBuilderCount = std::max(0, data.extraAddBuilderCount);
    if (!IsExtraWorkerBuy()) return;
    // Time that ran out while the game was closed is settled here, which also clears the saved
    // data.
    data.endTime.IsOver() ? OnTimerEnd() : countdown.Restart(Timer());
}

void WorkerHelper::OnStarted() {
    AreaManager::Instance->RegisterOnAllAreaItemLoad({this, &WorkerHelper::OnAllAreaItemLoad});
}

// --- Who works on what ---

bool WorkerHelper::WokerInUse(const BaseItem& item) const {
    return std::ranges::any_of(workerUseItem, [&](auto& busy) { return busy == &item; });
}

bool WorkerHelper::UseWorker(BaseItem& item, bool canSendEventToDailyTask) {
    if (WokerInUse(item)) return false;
    if (!IsWorkerAvailable()) {
        if (canSendEventToDailyTask) TellNoneFree();  // nobody has asked for what goes on from the last time
        return false;
    }
    // The item joins the list before the listeners are told, so they get the lowered count: with 2
    // workers and one already busy, they hear 0.
    workerUseItem.push_back(item);
    TellFree();
    if (canSendEventToDailyTask) item.Report({Doing::SendWorker});
    item.PlayUseWokerAnimation(WorkerAnimation::Sand);
    return true;
}

void WorkerHelper::FreeWorker(BaseItem& item, bool canSendEventToDailyTask) {
    // An item without a worker changes nothing: no listener is called, no animation stopped and
    // nothing reported.
    if (!std::erase(workerUseItem, &item)) return;
    TellFree();
    item.StopWokerAnimation();
    if (canSendEventToDailyTask) item.Report({Doing::CallWorkerBack});
}

// Points at one of those who are busy.
void WorkerHelper::TellNoneFree() {
    // When the offer opens, it takes the place of the message, the pointer and the onNoneFree
    // event.
    if (IsShowExtraWorkerView()) return;
    ToastMessageView::Tell(ToastMessageConstant::NoWokerAvailable);
    // Nobody free and nobody busy means that the total is 0, and then there is no cell to point
    // at.
    if (!workerUseItem.empty()) {
        BaseCell& cell = Random::Pick(workerUseItem)->MyCell();
        AreaManager::Instance->ShowPointerAtCell(cell);
        CameraMovement::Instance->BringIntoView(cell.Position(), AreaManager::kToPointer);
    }
    onNoneFree.Raise();
}

// --- Instant workers ---

void WorkerHelper::AddInstantWokerValue(InstantWorker& worker) {
    // A worker signs on again whenever his material is set; a second entry would count him twice.
    if (std::ranges::any_of(instantWorkersList, [&](auto& known) { return known == &worker; })) return;
    instantWorkersList.push_back(worker);
    onInstanceWorkerValueChange.Raise(AvailableWorker());
}

void WorkerHelper::RemoveInstaceWorker(InstantWorker& worker) {
    if (std::erase(instantWorkersList, &worker)) onInstanceWorkerValueChange.Raise(AvailableWorker());
}

InstantWorker* WorkerHelper::GetInstantWorkerWithLeastTime() const {
    // Among equals the one who signed on first wins: of 30, 10 and 10 seconds, it is the first 10.
    // An empty list gives null.
    const auto least = std::ranges::min_element(instantWorkersList, {}, [](auto& one) { return one->RemainTime(); });
    return least == instantWorkersList.end() ? nullptr : least->Get();
}

// --- More workers for some days ---

int WorkerHelper::DefaultWorkerCount() const { return defaultWorkerCount + data.extraAddBuilderCount; }

bool WorkerHelper::IsEnableExtraWorker() const {
    // Switching the feature off remotely doesn't end what a player has already bought.
    return IsExtraWorkerBuy() || FirebaseRemoteConfig::IsFeatureEnable("ExtraWorkerEnable");
}

bool WorkerHelper::IsExtraWorkerUnlock() const {
    return DataManager::Level().Value() >= extraWorkerUnlockLevel && IsEnableExtraWorker();
}

// A player who lacks a worker is offered more of them, but not over and over.
bool WorkerHelper::IsShowExtraWorkerView() {
    // Allows two offers, at counts 0 and 1. Only an offer that really opened is counted, so a
    // refused one uses up no chance.
    const bool isDue = IsExtraWorkerUnlock() && !IsExtraWorkerBuy() && extraWorkerPopupShowCount <= 1;
    if (!isDue || !offerExtraWorkers()) return false;
    ++extraWorkerPopupShowCount;
    return true;
}

// A player who has paid twice, as the first answer was lost, loses none of the days.
void WorkerHelper::ExtraWorkerBuySuccess(const std::string&, const ExtraWorkerSlotDataConfig& config) {
    // The larger number counts, not the sum: buying 2 while 1 is active gives 2. The days do add
    // up: 3 bought with 1 left make 4, or 345600 seconds.
    data.extraAddBuilderCount = std::max(data.extraAddBuilderCount, config.extraAddBuilderCount);
    data.endTime.Begin(config.extraWorkerDays * 24 * 3600.0 + data.endTime.Left().TotalSeconds());
    SaveData();
    TellFree();
    countdown.Restart(Timer());
    Tell(&AnalyticsEventManager::LogEvent_IAPPacks, Text("ExtraWorkerBuy", config.extraWorkerDays), "Successed");
}

Routine WorkerHelper::Timer() {
    co_await TickUntil(*this, data.endTime, {this, &WorkerHelper::OnTick});
    OnTimerEnd();
}

void WorkerHelper::OnTimerEnd() {
    countdown.Stop();
    // Clears only what was bought; items that are being built keep their workers. With 4 busy and
    // a total back at 2, the free count stays 0 until three of them are done.
    data = {};
    SaveData();
    TellFree();
}

void WorkerHelper::SaveData() const { DataManager::Instance->SaveExtraWorkerData(ToText(data)); }

namespace {

// Tells the player, while the game is closed, that a worker is done.
class BuilderTimeNotify : public BaseLocalNotification {
public:
    FIELDS_OF(BaseLocalNotification)

private:
    double GetFireTime() const override {
        constexpr TimeSpan kWorthIt = TimeSpan::Minutes(30);
        if (!WorkerHelper::Instance) return 0;
        // The first busy item with a time above 0 decides, in the order in which they got their
        // workers. An item that is gone counts as 0, and 0 is also the answer when none has a time
        // to give.
        for (const Ref<BaseItem>& item : WorkerHelper::Instance->WorkerUseItem())
            if (const float left = item ? item->GetBuilderUseTimeForNotification(kWorthIt) : 0; left > 0) return left;
        return 0;
    }
};
REGISTER_KIND(BuilderTimeNotify, BaseLocalNotification)

}  // namespace

}  // namespace com::brenk::merge_game
