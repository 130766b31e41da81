#pragma once

#include "game/presentation/inplace/Growth.h"

namespace com::brenk::merge_game {

// A row of segments, one for each time that something can be used. Those still to come are lit, and the next one
// blinks.
class SegmentRow : public Component {
public:
    void SetFillCount(int size);
    void SetFillBar(int count);  // so many are lit
    bool IsFull() const { return lit == int(segments.size()); }

    void OnActivated() override;

    FIELDS_OF(Component, segment, AlphaCurve)

private:
    Routine Blink();

    Template segment;
    Curve AlphaCurve;
    std::vector<Ref<Image>> segments;
    int lit = 0;
    RoutineRun blinking;
};

// A row of segments over an item. It hides while a popup of the item is open.
class HarvestFillbar : public SegmentRow {
public:
    void Show();
    void Hide();
    void ShowIf(bool isShown);

    FIELDS_OF(SegmentRow)

private:
    Growth growth;
};

}  // namespace com::brenk::merge_game
