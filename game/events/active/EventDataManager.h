#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Keeps an active event's progress. It exists only in the event's scene.
class EventDataManager : public Manager<EventDataManager> {
public:
    FIELDS_OF(Manager<EventDataManager>)
};

}  // namespace com::brenk::merge_game
