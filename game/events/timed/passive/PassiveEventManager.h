#pragma once

#include "game/events/timed/TimedEvents.h"
#include "game/events/timed/passive/PassiveEvent.h"

namespace com::brenk::merge_game {

// The star events. One begins when the player is on the island.
class PassiveEventManager : public TimedEvents<PassiveEventManager, PassiveEvent> {
public:
    using StarEvents = TimedEvents<PassiveEventManager, PassiveEvent>;

    void Init();  // once the board is there

    PassiveEvent* GetCurrentRunningPassiveEvent() const;  // none: there is none

    static bool IsTicketBuyWithIAP();
    void BuyGoldenTicket(int eventID);  // was paid for, however late it comes
    void OnEventOver(PassiveEvent& event);

    FIELDS_OF(StarEvents, isEventStart)

private:
    void CheckForTheEvent(std::shared_ptr<PassiveEventDataAsset> asset);

    bool isEventStart = true;  // they take place in this scene
};

}  // namespace com::brenk::merge_game
