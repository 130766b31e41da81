#pragma once

#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/events/road/StarEventButton.h"

namespace com::brenk::merge_game {

// The way to an event that is played on a board of its own. Before it begins it tells of it, afterwards that it is
// over.
class ActiveEventButton : public StarEventButton {
public:
    std::string eventID;

    void SetButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress);
    void OnButtonClick();

    FIELDS_OF(StarEventButton)
    OPERATIONS(OnButtonClick)
};

}  // namespace com::brenk::merge_game
