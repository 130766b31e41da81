#pragma once

#include "game/board/info/BaseItemPopup.h"
#include "game/producers/hints/SegmentRow.h"
#include "game/producers/work/EnergyPrice.h"

namespace com::brenk::merge_game {

// Says over an item how long the work on it takes, and what it costs, and begins it. While no worker is free it offers
// an instant one.
class ItemTimeDetailView : public BaseItemPopup {
public:
    using BaseItemPopup::Show;
    virtual void Show(TimeSpan time, TimeSpan fullTime, int energy);  // full: without a booster
    void Hide(Callback onHideComplete = {}) override;

    FIELDS_OF(BaseItemPopup, timerText, button, background, instantBuilderButton, minSize, maxSize)

private:
    void AdjustBackGround();

    Ref<Label> timerText;
    Ref<EnergyButton> button;              // where it costs energy; may be none
    Ref<GameObject> instantBuilderButton;  // where instant workers can do it; may be none
    Ref<Rect> background;
    vec2 minSize{3, 2.5f};
    vec2 maxSize{3, 3.6f};  // with the instant worker
};

// An `ItemTimeDetailView` while a booster makes building faster: it also shows how long that would take else.
class BoosterEventItemTimeDetailView : public ItemTimeDetailView {
public:
    using ItemTimeDetailView::Show;
    void Show(TimeSpan time, TimeSpan fullTime, int energy) override;

    FIELDS_OF(ItemTimeDetailView, reduceTimerText)

private:
    Ref<Label> reduceTimerText;
};

// An `ItemTimeDetailView` over an item that is taken away after its last harvest. The bar that counts harvests rests
// meanwhile.
class RemoveView : public ItemTimeDetailView {
public:
    using ItemTimeDetailView::Show;
    void Show(TimeSpan time, TimeSpan fullTime, int energy) override;
    void Hide(Callback onHideComplete = {}) override;

    FIELDS_OF(ItemTimeDetailView, row, harvestFillbar)

private:
    Ref<SegmentRow> row;  // the last turn
    Ref<HarvestFillbar> harvestFillbar;
};

}  // namespace com::brenk::merge_game
