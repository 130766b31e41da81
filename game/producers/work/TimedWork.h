#pragma once

#include "game/board/items/BaseItem.h"
#include "game/board/timers/ItemTicker.h"
#include "game/core/sound/SFXType.h"
#include "game/producers/work/ItemTimeDetailView.h"

namespace com::brenk::merge_game {

class InstantWorker;
class ItemWokerNotifyHelper;

// What is special about the work on an item that takes its time: a house, a castle or a mine is built, a well filled
// up, a rock taken away.
class Worksite {
public:
    // Under which names the work is saved.
    struct SaveKeys {
        const char* endTime = "EndTime";
        const char* isInstantWorkerUsed = "IsInstantWokerUsed";
    };

    virtual int WorkSeconds() const = 0;      // without any booster
    virtual bool WaitsForWorker() const = 0;  // nobody works there, and somebody could
    virtual bool MayBegin() { return true; }  // asked at the button; tells the player what is missing
    virtual void OnWorkBegin() {}             // by a worker or an instant one
    virtual SFXType WorkSound() const { return SFXType::BuildingConstruction; }
    virtual void OnWorkStop() {}                    // the player called the worker off
    virtual void OnWorkDone(bool isWhileAway) = 0;  // away: while the game was closed
    virtual SaveKeys Keys() const { return {}; }
};

// Work that takes its time, from the moment a player asks for it: a popup over the item says how long, and for how much
// energy, and begins it. A worker comes where some live, and a countdown runs, also while the game is closed. It can be
// finished for gems, for nothing at the end, by an ad or an instant worker, and stopped.
class TimedWork : public Component {
public:
    int energy = 0;  // that it costs

    void Remember(Memory memory);
    void GoOn();  // with what was under way when the game ended

    void OnTap();  // offers to begin, or to finish at once; nothing while an instant worker is at it
    void Offer();  // the popup that begins it
    void HideOffer();
    void ShowBadge();  // as long as the site waits for a worker
    bool IsUnderWay() const { return endTime.has_value(); }
    bool IsWanted() const { return IsUnderWay() || Site().WaitsForWorker(); }
    bool IsInstantWorkerAnimRunning() const { return hurry.IsRunning(); }
    TimerTicker& Timer() const { return *timerTicker; }
    DateTime DoneAt() const { return doneAt; }  // long ago, if the player was away
    void UseInstantWorker(InstantWorker& worker);
    void UseBooster(BaseItem& item);  // an instant worker that was dropped on it

    float GetBuilderUseTimeForNotification(TimeSpan threshold) const;

    // Called when the work is done, or no longer needed, and when it is stopped.
    void TellReady() { onItemReady.Raise(); }
    void RegisterOnItemReady(Callback callback) { onItemReady.Add(std::move(callback)); }
    void DergisterOnItemReady(const Callback& callback) { onItemReady.Remove(callback); }
    void RegisterOnTimerCancel(Callback callback) { onTimerCancel.Add(std::move(callback)); }
    void DergisterOnTimerCancel(const Callback& callback) { onTimerCancel.Remove(callback); }

    void OnTimerButton();
    void OnUseInstantBuilderClick();
    void OnCreated() override;

    FIELDS_OF(Component, timeDetailView, boosterEventItemTimeDetailView, timerTicker, itemWokerNotifyHelper, canStop,
              hasAd, isFasterByBooster, energy)
    OPERATIONS(OnTimerButton, OnUseInstantBuilderClick)

private:
    BaseItem& Item() const { return object.NeedAbove<BaseItem>(); }
    Worksite& Site() const;
    ItemTimeDetailView* Offered() const;  // the popup that is open, if any
    int SecondsNow() const;               // with a booster that runs
    void Begin(int seconds);
    void Count();
    void OnTimeOver() { Complete(false); }
    void Complete(bool isWhileAway);
    void CancelTimer();
    void AdWatchAction(int less);  // seconds; 0: all of them
    void OnBoosterChange();
    Routine TimerAnimation(int from);

    Ref<ItemTimeDetailView> timeDetailView;
    Ref<BoosterEventItemTimeDetailView> boosterEventItemTimeDetailView;  // while it takes less time; may be none
    Ref<TimerTicker> timerTicker;
    Ref<ItemWokerNotifyHelper> itemWokerNotifyHelper;  // may be none
    bool canStop = true;
    bool hasAd = true;
    bool isFasterByBooster = true;

    std::optional<Countdown> endTime;
    DateTime doneAt;
    bool isInstantWokerUse = false;
    RoutineRun hurry;
    Listeners<> onItemReady;
    Listeners<> onTimerCancel;
};

// An item that takes time to work on; `Base` is what else it is. It tells what a `Worksite` asks, remembers the work,
// and lets it `GoOn` when the game starts again.
template <class Base> class WorkedItem : public Base, public Worksite {
public:
    float GetBuilderUseTimeForNotification(TimeSpan threshold) const override {
        return work->GetBuilderUseTimeForNotification(threshold);
    }

    FIELDS_OF(Base, work)

protected:
    Ref<TimedWork> work;
};

// A `WorkedItem` that workers build, instant ones too.
template <class Base> class BuiltItem : public WorkedItem<Base> {
public:
    bool CanUseInstantWorker() const override { return this->work->IsWanted(); }
    void UseBooster(BaseItem& item) override { this->work->UseBooster(item); }

    FIELDS_OF(WorkedItem<Base>)
};

}  // namespace com::brenk::merge_game
