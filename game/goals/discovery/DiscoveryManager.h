#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// The book of every item that the player has made.
class DiscoveryManager : public SerializedManager<DiscoveryManager> {
public:
    void AddToDiscovery(int itemID, int level, GameObject* origin);
    bool IsItemDiscovered(int itemId, int level) const;

    // Told of each new entry: item id, level.
    void RegisterOnAddToDiscovery(CallbackWith<int, int> callback) { onAddToDiscovery.Add(std::move(callback)); }
    void RemoveOnAddToDiscovery(const CallbackWith<int, int>& callback) { onAddToDiscovery.Remove(callback); }

    FIELDS_OF(SerializedManager<DiscoveryManager>)

private:
    Listeners<int, int> onAddToDiscovery;
};

}  // namespace com::brenk::merge_game
