#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/discovery/DiscoveryUiConfig.h"

namespace com::brenk::merge_game {

// The book of every item that the player has made.
class DiscoveryManager : public SerializedManager<DiscoveryManager> {
public:
    OrderedMap<int, std::vector<int>> unClaimedItem;  // item id → the levels whose reward waits in the book

    void AddToDiscovery(int itemID, int level, GameObject* origin);
    bool IsItemDiscovered(int itemId, int level) const;
    std::shared_ptr<DiscoveryUiConfig> GetDiscoveryConfigUI(int itemId);  // the page that tells of it, or none

    // Told of each new entry: item id, level.
    void RegisterOnAddToDiscovery(CallbackWith<int, int> callback) { onAddToDiscovery.Add(std::move(callback)); }
    void RemoveOnAddToDiscovery(const CallbackWith<int, int>& callback) { onAddToDiscovery.Remove(callback); }

    // Told when a reward begins or ceases to wait: item id, level.
    void RegisterOnUnClaimedItemValueChange(CallbackWith<int, int> callback) { onUnclaimed.Add(std::move(callback)); }
    void RemoveOnUnClaimedItemValueChange(const CallbackWith<int, int>& callback) { onUnclaimed.Remove(callback); }
    void OnUnClaimedItemValueChange(int itemId, int level) { onUnclaimed.Raise(itemId, level); }

    void SetArrowConfig(bool clicked);

    FIELDS_OF(SerializedManager<DiscoveryManager>, discoveryUiConfigMapping)

private:
    // The pages by item id. A chain that has none is shown from its first level to its last.
    OrderedMap<int, std::shared_ptr<DiscoveryUiConfig>> discoveryUiConfigMapping;
    Listeners<int, int> onAddToDiscovery;
    Listeners<int, int> onUnclaimed;
};

}  // namespace com::brenk::merge_game
