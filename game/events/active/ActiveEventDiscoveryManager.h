#pragma once

#include "game/goals/discovery/DiscoveryManager.h"

namespace com::brenk::merge_game {

// The book of a live event's isle.
class ActiveEventDiscoveryManager : public DiscoveryManager {
public:
    FIELDS_OF(DiscoveryManager)
};

}  // namespace com::brenk::merge_game
