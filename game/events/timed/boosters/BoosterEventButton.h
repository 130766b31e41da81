#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

// A booster that runs, and for how long. It tells more when it is tapped.
class BoosterEventButton : public EventButton {
public:
    int boosterEventType = 0;

    void SetButton(int type);
    void OnEventButtonClick();

    FIELDS_OF(EventButton)
    OPERATIONS(OnEventButtonClick)
};

}  // namespace com::brenk::merge_game
