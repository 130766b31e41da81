#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/events/road/RoadKeeper.h"
#include "game/events/road/RoadReward.h"

namespace com::brenk::merge_game {

// A step on a road: what it gives everybody, and what it gives besides for the ticket.
class RoadStepView : public Component {
public:
    FIELDS_OF(Component, normalReward, ticketReward)

protected:
    void ShowRewards(const EventRewardConfig& step, const RoadClaims& progress);

private:
    Ref<RoadReward> normalReward;
    Ref<RoadReward> ticketReward;  // none: there is no ticket
};

// The road of an event with all its presents. A tap on one that waits fetches all.
class RoadPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(RoadKeeper& newEvent);
    virtual void SetView() = 0;
    bool Shows(const RoadKeeper& which) const { return IsActive() && event == &which; }

    bool IsRewardRemainClaim() const { return event && event->Progress().IsRewardRemainClaim(); }
    void Fetch();  // all that waits

    void OnShowStart() override;
    void OnViewHideDone() override;

    FIELDS_OF(BaseView, titleText, steps, timer, goldenTicketBuyParticles)

protected:
    void OnTicketBought();

    Ref<RoadKeeper> event;
    Ref<ScrollList> steps;

private:
    float WhereToLook() const;
    Routine ScrollTo(float place);

    Ref<LocalizedLabel> titleText;
    Ref<TimerPill> timer;
    Ref<GameObject> goldenTicketBuyParticles;
    bool isFetching = false;
    RoutineRun scrolling;
};

}  // namespace com::brenk::merge_game
