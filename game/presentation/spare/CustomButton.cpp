/*
 * Drops each click after a frame's first, across all such buttons; the frame is noted before the
 * click is passed on.
 */
#include "game/presentation/spare/CustomButton.h"

namespace com::brenk::merge_game {

REGISTER(CustomButton)

void CustomButton::OnPointerClick(const Pointer& pointer) {
    if (isButtonClick()) return;
    clickedInFrame = Clock::FrameNumber();
    Button::OnPointerClick(pointer);
}

}  // namespace com::brenk::merge_game
