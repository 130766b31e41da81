/*
 * Runs board items that start a countdown when tapped and are replaced by another item when it
 * ends. Worker holds the shared flow and the end time; Workshop and Kitchen lend it their ticker
 * and start that ticker with OnDone as a callback. The end time alone tells whether work is under
 * way, so it is kept with the item and read again when the item is set up. Signpost takes no part
 * in this and just opens its popup.
 */
#include "game/board/cells/BaseCell.h"
#include "game/board/items/BaseItem.h"
#include "game/board/timers/ItemTicker.h"

// Things that work for a while after a tap, and become a note then. A tap while they work offers to finish at once.

using namespace com::brenk::merge_game;

namespace {

class Worker : public BaseItem {
public:
    void InitItem(BaseCell& cell, const FieldMap* data) override {
        BaseItem::InitItem(cell, data);
        // An end time that is there after the base class has set up the item means unfinished
        // work, so the countdown goes on without a new tap.
        if (endTime) BeginCountdown();
    }

    void Remember(Memory memory) override {
        BaseItem::Remember(memory);
        memory.KeepIfAny("EndTime", endTime);
    }

    void OnItemClicked() override {
        BaseItem::OnItemClicked();
        if (Ticker().IsTicking())
            return Ticker().OfferToFinish({.cancelAction = {this, &Worker::Stop}, .showFree = isFreeAtTheEnd});
        // Set before BeginCountdown, as both overrides dereference endTime, and before SaveData,
        // so that the cell is saved with the work under way.
        endTime.emplace().Begin(90);
        BeginCountdown();
        MyCell().SaveData();
    }

    FIELDS_OF(BaseItem, isFreeAtTheEnd)

protected:
    virtual ItemTicker& Ticker() = 0;
    virtual void BeginCountdown() = 0;

    void OnDone() { MyCell().RemoveAndCreteItem(20, 0, false); }

    std::optional<Countdown> endTime;
    bool isFreeAtTheEnd = true;

private:
    void Stop() {
        // Emptied before the cell is saved; an end time left here would make InitItem start the
        // countdown again.
        endTime.reset();
        Ticker().StopTicking();
        Ticker().Hide();
        MyCell().SaveData();
    }
};

class Workshop : public Worker {
public:
    FIELDS_OF(Worker, timerTicker)

private:
    ItemTicker& Ticker() override { return *timerTicker; }
    void BeginCountdown() override { timerTicker->Show(*endTime, {}, {this, &Workshop::OnDone}); }

    Ref<TimerTicker> timerTicker;
};
REGISTER(Workshop)

class Kitchen : public Worker {
public:
    FIELDS_OF(Worker, timeTicker)

private:
    ItemTicker& Ticker() override { return *timeTicker; }
    void BeginCountdown() override { timeTicker->Show(*endTime, isFreeAtTheEnd, {}, {this, &Kitchen::OnDone}); }

    Ref<AnimatedTimeTicker> timeTicker;
};
REGISTER(Kitchen)

// Says something in a popup over it when it is tapped.
class Signpost : public BaseItem {
public:
    void OnItemClicked() override {
        BaseItem::OnItemClicked();
        words->Show();
    }
    FIELDS_OF(BaseItem, words)

private:
    Ref<BaseItemPopup> words;
};
REGISTER(Signpost)

}  // namespace
