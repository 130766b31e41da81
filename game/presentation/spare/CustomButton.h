#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A button that shares one click a frame with all of its kind, so that two can't be set off together.
class CustomButton : public Button {
public:
    static bool isButtonClick() { return clickedInFrame == Clock::FrameNumber(); }

    void OnPointerClick(const Pointer& pointer) override;

    FIELDS_OF(Button)

private:
    static inline int clickedInFrame = -1;
};

}  // namespace com::brenk::merge_game
