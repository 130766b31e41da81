#pragma once

#include "game/core/ui/RectFillBar.h"

namespace com::brenk::merge_game {

// Fills a bar over a while. To a lower value it goes through full: a level is complete, and the next one begins.
class FillBarAnimation : public Component {
public:
    void SetDirectFill(float amount) { rectFillBar->Fill(amount); }

    // Calls back when the bar is at its end, and before that whenever it goes through full. An inactive bar does
    // neither.
    void FillAnimation(float endAmount, Callback action = {});

    FIELDS_OF(Component, rectFillBar, fillTime)

private:
    Routine FillTo();
    Routine Fill(float from, float to);

    Ref<RectFillBar> rectFillBar;
    float fillTime = 0.65f;
    float end = 0;
    Callback onFilled;
    RoutineRun filling;
};

}  // namespace com::brenk::merge_game
