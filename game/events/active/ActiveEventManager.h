#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/active/ActiveEvent.h"

namespace com::brenk::merge_game {

// The live events that the player has anything to do with now: on the island all of them, on an event's isle its own.
class ActiveEventManager : public Manager<ActiveEventManager> {
public:
    // Stars for what was made, where an event is played. It may have been done while the player was away.
    void AddPoint(vec3 position, int itemId, int level, DateTime doneAt);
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
