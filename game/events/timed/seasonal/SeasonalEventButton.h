#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

struct SeasonalEventRewardProgressData;

// Opens the rewards of the season.
class SeasonalEventButton : public EventButton {
public:
    std::string eventID;

    void SetButton(const std::shared_ptr<SeasonalEventRewardProgressData>& progress);

    FIELDS_OF(EventButton)
};

}  // namespace com::brenk::merge_game
