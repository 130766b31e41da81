#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/board/items/BaseItem.h"
#include "game/core/time/Countdown.h"
#include "game/producers/hints/SegmentRow.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

// Asks over an item whether to harvest it: what that brings, for how much energy, and how often it is possible.
class HarvestView : public BaseItemPopup {
public:
    void Show() override;
    void Show(int energy, const Rewards& harvest);
    void Hide(Callback onHideComplete = {}) override;
    void SetFillCount(int size);
    void SetFillBar(int count);

    FIELDS_OF(BaseItemPopup, row, harvestFillbar, button, gifts, gift)

protected:
    virtual bool BringsBarBack() const { return true; }  // when it closes
    Ref<SegmentRow> row;

private:
    Ref<HarvestFillbar> harvestFillbar;  // rests while this is open; may be none
    Ref<EnergyButton> button;
    Ref<GameObject> gifts;
    Template gift;
};

// The `HarvestView` of a `MapStaticBlockerItem`, whose bar shows only once somebody has begun with it.
class StaticHarvestView : public HarvestView {
public:
    FIELDS_OF(HarvestView)

protected:
    bool BringsBarBack() const override { return !row->IsFull(); }
};

// Lets something grow on an item by itself, also while the game is closed. A tap shows over the item how long that
// still takes and how many harvests are left, and offers to have it ready at once for a price.
class HarvestTimerView : public BaseItemPopup {
public:
    void Begin(double seconds);
    void GoOn(Callback onRipe);  // with what grew when the game ended; `onRipe` is called when it is ready
    void Forget();               // what has grown
    bool IsGrowing() const { return endTime.has_value(); }
    bool IsOver() const { return IsGrowing() && endTime->IsOver(); }
    void Remember(Memory memory) { memory.KeepIfAny("EndDate", endTime); }

    void OnTap(int count, int lit);  // shows it or hides it: so many harvests, and how many of them are left
    void OnHarvestNowClick();        // offers to have it ready at once, for a price

    FIELDS_OF(BaseItemPopup, row, nameText, timerText, itemImage)
    OPERATIONS(OnHarvestNowClick)

private:
    BaseItem& Item() const { return object.NeedAbove<BaseItem>(); }
    static Routine Grow(RoutineHost, Ref<HarvestTimerView> view);
    void ShowLeft(TimeSpan left);
    void HarvestNow();
    void Ripen();

    Ref<SegmentRow> row;
    Ref<Label> nameText;
    Ref<Label> timerText;
    Ref<Image> itemImage;
    std::optional<Countdown> endTime;
    RoutineRun growth;
    Callback ripe;
    bool isInitilize = false;
};

}  // namespace com::brenk::merge_game
