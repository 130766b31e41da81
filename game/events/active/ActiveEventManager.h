#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/active/ActiveEvent.h"

namespace com::brenk::merge_game {

class BaseItem;

// The live events that the player has anything to do with now: on the island all of them, on an event's isle its own.
class ActiveEventManager : public Manager<ActiveEventManager> {
public:
    void AddPoint(const BaseItem* made, DateTime doneAt);  // stars for it, on an event's isle
    void OnEventButton(std::string eventId);
    std::string GetEventName() const;  // of the first one
    float PartOfRoad() const;          // that lies behind the player here, from 0 to 1
    static bool CanEventShowInTravel(const ActiveEventRemoteAssetData& event);

    void OnStarted() override;

    FIELDS_OF(Manager<ActiveEventManager>)

private:
    void StartActiveEvents();
    void TakeUp(std::shared_ptr<ActiveEventRemoteAssetData> event);

    std::vector<Ref<ActiveEvent>> activeEvents;
};

}  // namespace com::brenk::merge_game
