#pragma once

#include "game/core/views/GameplayUIManager.h"
#include "game/events/EventDates.h"
#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

// An event with a road of rewards: it goes from its announcement to its end, and hands out what waits on the road. When
// the player closes the road after the end, he gets all that is left there.
class RoadKeeper : public Component {
public:
    virtual RoadClaims& Progress() = 0;
    virtual std::string GetEventTitle() const = 0;  // a term
    virtual const EventDates& Dates() const = 0;
    virtual bool IsLastCall() { return Dates().IsEventEnded(); }  // who closes the road now gets all that waits

    virtual void BuyGoldenTicket();
    virtual void GiveRemainRewards() { GiveAllRemainReward(); }

    FIELDS_OF(Component)

protected:
    Routine Live();  // calls the next three, each at its date
    virtual void Announce() {}
    virtual void Begin() = 0;
    virtual void CheckEventEnds() = 0;  // its time is over
    virtual void HideInfo() {}          // the window that counts down to the start or the end

    void Greet();     // opens the road unasked
    void NoteSeen();  // the player has looked at the road: nobody invites him there any more
    void GiveAllRemainReward();
    virtual void SaveData() = 0;
    virtual void OnEventEnds() = 0;  // all was handed out

    virtual void SetNotification(bool isActive) = 0;  // on its button
    virtual void ShowRewardRoad() = 0;

    // A window of the event's own, made when it is first needed.
    template <class View> static View* Need(Ref<View>& view, const Template& look) {
        if (!view && look && GameplayUIManager::UiParent()) {
            view = look.CopyInactive(&GameplayUIManager::UiParent()->object).template Get<View>();
            if (view) view->Init();
        }
        return view.Get();
    }
};

}  // namespace com::brenk::merge_game
