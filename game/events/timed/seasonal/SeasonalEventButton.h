#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

class SeasonalEventRewardProgressData;

// Opens the road of the season, and says how long it lasts.
class SeasonalEventButton : public EventButton {
public:
    std::string eventID;

    void SetButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress);
    void OnEventButtonClick();

    FIELDS_OF(EventButton)
    OPERATIONS(OnEventButtonClick)
};

}  // namespace com::brenk::merge_game
