#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PriceButton.h"
#include "game/core/ui/RectFillBar.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadEvent.h"
#include "game/events/road/RoadReward.h"

namespace com::brenk::merge_game {

// A step on the road: its number, and what it gives.
class EventRewardView : public Component {
public:
    void SetRewardSlots(const EventRewardConfig& step, const RoadProgress& progress);
    void OnRewardTap();

    FIELDS_OF(Component, normalReward, ticketReward, indexText, milestone, reached, next, ahead)
    OPERATIONS(OnRewardTap)

private:
    Ref<RoadReward> normalReward;
    Ref<RoadReward> ticketReward;
    Ref<Label> indexText;
    Ref<Image> milestone;
    Picture reached, next, ahead;  // that it shows
};

// The road of an event: the way to the next step, all its presents, and the golden ticket, which doubles them. A tap on
// a present that waits fetches all.
class RewardRoadPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(RoadEvent& newEvent);
    void SetView();

    void Fetch();  // all that waits
    void OnTicketBuy();

    void OnShowStart() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, titleText, steps, fillBar, fillBarText, ticketButton, activatedButton, goldenTicketBuyParticles,
              timer)
    OPERATIONS(OnTicketBuy)

protected:
    Ref<RoadEvent> event;

private:
    void OnTicketPaid();
    float WhereToLook() const;
    Routine ScrollTo(float place);

    Ref<LocalizedLabel> titleText;
    Ref<ScrollList> steps;
    Ref<RectFillBar> fillBar;  // from the last step to the next one
    Ref<Label> fillBarText;
    Ref<PriceButton> ticketButton;
    Ref<GameObject> activatedButton;  // instead, once it was bought
    Ref<GameObject> goldenTicketBuyParticles;
    Ref<TimerPill> timer;
    bool isFetching = false;
    RoutineRun scrolling;
};

}  // namespace com::brenk::merge_game
