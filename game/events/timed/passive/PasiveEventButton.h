#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

class EventRewardProgressData;

// Shows how many stars the player has for the next reward of a star event.
class PasiveEventButton : public EventButton {
public:
    int eventID = 0;

    void SetButton(const std::shared_ptr<EventRewardProgressData>& progress);
    void AddPointToButton();  // shows the progress anew

    FIELDS_OF(EventButton)
};

}  // namespace com::brenk::merge_game
