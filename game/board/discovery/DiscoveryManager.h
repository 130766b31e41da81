#pragma once

#include "game/board/discovery/DiscoveryUiConfig.h"
#include "game/core/managers/Hook.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Whether this item was ever made on the Snoring Island, wherever the player is now.
inline Hook<bool(int itemId, int level)> wasMadeBySleepers;

// The book of all that was ever made here, with a present for each of it. What is made for the first time flies into
// it. Every board has a book of its own, which its realm remembers; one with other rules builds on this one.
class DiscoveryManager : public Manager<DiscoveryManager> {
public:
    OrderedMap<int, std::vector<int>> unClaimedItem;  // item id → the levels whose present waits

    void AddToDiscovery(int itemID, int level, GameObject* origin);

    bool IsItemDiscovered(int itemId, int level) const;
    bool IsMetaItemDiscovered(int itemId, int level) const;   // on the other island
    bool IsTypeDiscovered(int itemId) const;                  // anything of that chain
    bool IsDiscoveredItemClaim(int itemId, int level) const;  // no present waits for it, as for what was never made
    bool IsItemClaimed(int itemId, int level) const;          // no present waits for it
    bool HasPresentOn(const DiscoveryUiConfig& page) const;
    bool IsAnyCharactersItemUnclaim(int itemType) const;  // a present for a piece of that chain or for a hero
    int GetMaxLevelDiscoverItem(int itemId) const;        // up to the first gap, and never the last one; -1: none

    void AddRewardClaim(int itemId, int level);  // whoever calls it pays
    void RemoveAllFromUnClaimItem(int itemId);   // if a present of it waits, the whole chain counts as made and claimed

    const DiscoveryContents& Contents() const { return *contents; }

    // The page that tells of a chain. One that stands on no page gets a page of its own; none: the chain isn't loaded.
    std::shared_ptr<DiscoveryUiConfig> GetDiscoveryConfigUI(int itemId) const;

    // Told of each new entry: item id, level.
    void RegisterOnAddToDiscovery(CallbackWith<int, int> callback) { onAdd.Add(std::move(callback)); }
    void RemoveOnAddToDiscovery(const CallbackWith<int, int>& callback) { onAdd.Remove(callback); }

    // Told of whatever is made or found, also of what the book knows: item id, level.
    void RegisterOnMade(CallbackWith<int, int> callback) { onMade.Add(std::move(callback)); }

    // Told when a present begins or ceases to wait: item id, level.
    void RegisterOnUnClaimedItemValueChange(CallbackWith<int, int> callback) { onUnclaimed.Add(std::move(callback)); }
    void RemoveOnUnClaimedItemValueChange(const CallbackWith<int, int>& callback) { onUnclaimed.Remove(callback); }
    void OnUnClaimedItemValueChange(int itemId, int level) { onUnclaimed.Raise(itemId, level); }

    void OnCreated() override;

    FIELDS_OF(Manager<DiscoveryManager>, contents, nonDiscovaryItem)

protected:
    virtual void OnNewItem(int itemId, int level);  // it is in the book; nobody else knows yet
    virtual void Claim(int itemId, int level);

private:
    void FindPresents();                  // those that wait since an earlier game
    bool AddItem(int itemId, int level);  // whether it is new
    bool HasPresent(int itemId, int level) const;
    void AddToUnclaimedItem(int itemId, int level);
    void RemoveFromUnclaimedItem(int itemId, int level);

    std::shared_ptr<DiscoveryContents> contents = std::make_shared<DiscoveryContents>();  // the pages
    std::vector<int> nonDiscovaryItem;                                                    // chains without presents
    Listeners<int, int> onAdd;
    Listeners<int, int> onMade;
    Listeners<int, int> onUnclaimed;
};

}  // namespace com::brenk::merge_game
