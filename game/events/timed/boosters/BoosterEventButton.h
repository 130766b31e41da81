#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

// A booster that runs, and for how long.
class BoosterEventButton : public EventButton {
public:
    int boosterEventType = 0;

    void SetButton(int type) { boosterEventType = type; }

    FIELDS_OF(EventButton)
};

}  // namespace com::brenk::merge_game
