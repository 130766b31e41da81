#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/events/road/StarEventButton.h"

namespace com::brenk::merge_game {

// The button that leads to a live event. It announces the event beforehand, and says so when the event is over.
class ActiveEventButton : public StarEventButton, public Speaker {
public:
    std::string eventID;

    void SetButton(const std::shared_ptr<ActiveEventRewardProgressData>& progress);
    void OnButtonClick();

    void SayAnew() override;

    FIELDS_OF(StarEventButton)
    OPERATIONS(OnButtonClick)

private:
    bool isOver = false;
};

}  // namespace com::brenk::merge_game
