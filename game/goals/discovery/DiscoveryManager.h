#pragma once

#include "game/goals/discovery/DiscoveryBook.h"

namespace com::brenk::merge_game {

// The island's book. What is made for the first time flies into it.
class DiscoveryManager : public DiscoveryBookManager<DiscoveryManager> {
public:
    void AddToDiscovery(int itemID, int level, GameObject* origin);
    bool IsMetaItemDiscovered(int itemId, int level) const;  // on the other island

    void OnCreated() override;

    FIELDS_OF(DiscoveryBookManager<DiscoveryManager>)

private:
    Entries& Discoveries() const override;
    void SaveDiscovery() override;
    bool IsKnownElsewhere(int itemId, int level) const override { return IsMetaItemDiscovered(itemId, level); }
    void OnNewItem(int itemId, int level) override;
};

}  // namespace com::brenk::merge_game
