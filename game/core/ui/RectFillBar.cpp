/*
 * Clamps the amount to between 0 and 1 and sizes the rect by it: 0.25 of a full width of 200 gives
 * 50.
 */
#include "game/core/ui/RectFillBar.h"

namespace com::brenk::merge_game {

REGISTER(RectFillBar)

void RectFillBar::Fill(float amount) {
    FillAmount = Clamp01(amount);
    if (axis == FillAxis::Horizontal)
        rectTransform->SetWidth(FillAmount * width);
    else
        rectTransform->SetHeight(FillAmount * height);
}

}  // namespace com::brenk::merge_game
