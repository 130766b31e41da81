#pragma once

#include "game/events/road/StarEventButton.h"

namespace com::brenk::merge_game {

class EventRewardProgressData;

// Shows how many stars the player has for the next reward of a star event; before it begins, how long that takes.
class PasiveEventButton : public StarEventButton {
public:
    int eventID = 0;

    void SetButton(const std::shared_ptr<EventRewardProgressData>& progress);
    void OnButtonClick();

    FIELDS_OF(StarEventButton)
    OPERATIONS(OnButtonClick)
};

}  // namespace com::brenk::merge_game
