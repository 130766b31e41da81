#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

struct ActiveEventRewardProgressData;

// The way to an event that is played on a board of its own.
class ActiveEventButton : public EventButton {
public:
    std::string eventID;

    void SetButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress);

    FIELDS_OF(EventButton)
};

}  // namespace com::brenk::merge_game
