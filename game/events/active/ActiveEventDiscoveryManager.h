#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The book of an active event's own items.
class ActiveEventDiscoveryManager : public Manager<ActiveEventDiscoveryManager> {
public:
    void AddToDiscovery(int itemID, int level);
    bool IsItemDiscovered(int itemId, int level) const;

    FIELDS_OF(Manager<ActiveEventDiscoveryManager>)
};

}  // namespace com::brenk::merge_game
