/*
 * Moves the bar from its present amount to a new end in a routine that each call starts afresh.
 * From 0.8 to 0.3 it fills up to 1, drops to 0 and fills to 0.3, so it calls back twice.
 */
#include "game/core/ui/FillBarAnimation.h"

namespace com::brenk::merge_game {

REGISTER(FillBarAnimation)

void FillBarAnimation::FillAnimation(float endAmount, Callback action) {
    if (!object.IsActiveInHierarchy()) return;
    end = endAmount;
    onFilled = std::move(action);
    filling.Restart(FillTo());
}

Routine FillBarAnimation::FillTo() {
    float from = rectFillBar->FillAmount;
    if (end < from) {
        co_await Fill(from, 1);
        rectFillBar->Fill(0);
        from = 0;
    }
    co_await Fill(from, end);
}

Routine FillBarAnimation::Fill(float from, float to) {
    co_await Progress(fillTime, [=, this](float p) { rectFillBar->Fill(BlendClamped(from, to, p)); });
    rectFillBar->FillAmount = to;
    onFilled();
}

}  // namespace com::brenk::merge_game
