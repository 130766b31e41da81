#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/core/time/Countdown.h"
#include "game/producers/hints/SegmentRow.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

// Asks over an item whether to harvest it: for how much energy, and how often that is possible.
class HarvestView : public BaseItemPopup {
public:
    void Show() override;
    void Show(int energy, const std::string& title = "");
    void Hide(Callback onHideComplete = {}) override;
    void SetFillCount(int size);
    void SetFillBar(int count);

    FIELDS_OF(BaseItemPopup, row, harvestFillbar, button, titleText)

protected:
    virtual bool BringsBarBack() const { return true; }  // when it closes
    Ref<SegmentRow> row;

private:
    Ref<HarvestFillbar> harvestFillbar;  // rests while this is open; may be none
    Ref<EnergyButton> button;
    Ref<Label> titleText;
};

// The same of what blocks the way, whose bar over it shows only once someone has begun with it.
class StaticHarvestView : public HarvestView {
public:
    FIELDS_OF(HarvestView)

protected:
    bool BringsBarBack() const override { return !row->IsFull(); }
};

// What grows by itself: how long still, and how often it will give.
class HarvestTimerView : public BaseItemPopup {
public:
    void ShowView(const std::string& name, const Picture& picture, int count, int lit, Callback onHarvestNow);
    void SetTimer(Countdown until);
    void OnHarvestNowClick();  // offers that for its price

    FIELDS_OF(BaseItemPopup, row, nameText, timerText, itemImage)
    OPERATIONS(OnHarvestNowClick)

private:
    Ref<SegmentRow> row;
    Ref<Label> nameText;
    Ref<Label> timerText;
    Ref<Image> itemImage;
    Countdown endTime;
    Callback okAction;
    bool isInitilize = false;
};

}  // namespace com::brenk::merge_game
