#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The events that are played on a board of their own.
class ActiveEventManager : public Manager<ActiveEventManager> {
public:
    std::string GetEventName() const;  // of the one that is on
    void AddPoint(vec3 position, int itemId, int level);
    static bool CanEventShowInTravel(const std::string& eventDataSaveKey);

    FIELDS_OF(Manager<ActiveEventManager>)
};

}  // namespace com::brenk::merge_game
