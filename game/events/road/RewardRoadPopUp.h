#pragma once

#include "game/core/ui/RectFillBar.h"
#include "game/events/road/GoldenTicketBuyView.h"
#include "game/events/road/RoadPopUp.h"

namespace com::brenk::merge_game {

// A step that stars lead to, with its number.
class EventRewardView : public RoadStepView {
public:
    void SetRewardSlots(const EventRewardConfig& step, const RoadProgress& progress);

    FIELDS_OF(RoadStepView, indexText, milestone, reached, next, ahead)

private:
    Ref<Label> indexText;
    Ref<Image> milestone;
    Picture reached, next, ahead;  // that it shows
};

// A road that stars lead along: the way to the next step, and the golden ticket, which doubles the presents.
class RewardRoadPopUp : public RoadPopUp {
public:
    void SetView() override;
    void OnTicketBuy();

    FIELDS_OF(RoadPopUp, fillBar, fillBarText, ticketButton, activatedButton)

protected:
    RoadEvent& StarEvent() const { return dynamic_cast<RoadEvent&>(*event); }

    Ref<Label> fillBarText;

private:
    void OnTicketViewClosed();

    Ref<RectFillBar> fillBar;         // from the last step to the next one
    Ref<TicketPrice> ticketButton;    // none: there is no ticket
    Ref<GameObject> activatedButton;  // instead, once it was bought
};

}  // namespace com::brenk::merge_game
