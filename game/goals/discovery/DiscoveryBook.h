#pragma once

#include "game/core/managers/Manager.h"
#include "game/goals/discovery/DiscoveryUiConfig.h"

namespace com::brenk::merge_game {

// A book of all that somebody has ever made, with a present for each of it. Every kind of play has a book of its own,
// and says where it is kept.
class DiscoveryBook {
public:
    using Entries = OrderedMap<int, OrderedMap<int, bool>>;  // item id → level → whether its present was claimed

    OrderedMap<int, std::vector<int>> unClaimedItem;  // item id → the levels whose present waits

    virtual ~DiscoveryBook() = default;

    bool IsItemDiscovered(int itemId, int level) const;
    bool IsTypeDiscovered(int itemId) const;                  // anything of that chain
    bool IsDiscoveredItemClaim(int itemId, int level) const;  // no present waits for it, as for what was never made
    bool IsItemClaimed(int itemId, int level) const;          // no present waits for it
    bool HasPresentOn(const DiscoveryUiConfig& page) const;
    bool IsAnyCharactersItemUnclaim(int itemType) const;  // a present for a piece of that chain or for a hero
    int GetMaxLevelDiscoverItem(int itemId) const;        // up to the first gap, and never the last one; -1: none

    void AddRewardClaim(int itemId, int level);  // whoever calls it pays
    void RemoveAllFromUnClaimItem(int itemId);   // the whole chain counts as made and as claimed

    const DiscoveryContents& Contents() const { return *contents; }

    // The page that tells of it. A chain that stands on none has one of its own; it is none when it isn't loaded.
    std::shared_ptr<DiscoveryUiConfig> GetDiscoveryConfigUI(int itemId) const;

    // Told of each new entry: item id, level.
    void RegisterOnAddToDiscovery(CallbackWith<int, int> callback) { onAdd.Add(std::move(callback)); }
    void RemoveOnAddToDiscovery(const CallbackWith<int, int>& callback) { onAdd.Remove(callback); }

    // Told when a present begins or ceases to wait: item id, level.
    void RegisterOnUnClaimedItemValueChange(CallbackWith<int, int> callback) { onUnclaimed.Add(std::move(callback)); }
    void RemoveOnUnClaimedItemValueChange(const CallbackWith<int, int>& callback) { onUnclaimed.Remove(callback); }
    void OnUnClaimedItemValueChange(int itemId, int level) { onUnclaimed.Raise(itemId, level); }

protected:
    virtual Entries& Discoveries() const = 0;
    virtual void SaveDiscovery() = 0;
    virtual bool IsKnownElsewhere(int, int) const { return false; }  // another book has it, and the present for it
    virtual void OnNewItem(int, int) {}                              // it is in the book; nobody else knows yet

    void Open();                          // at the start: finds the presents that wait
    bool AddItem(int itemId, int level);  // whether it is new
    bool HasPresent(int itemId, int level) const;

    std::shared_ptr<DiscoveryContents> contents = std::make_shared<DiscoveryContents>();  // the pages
    std::vector<int> nonDiscovaryItem;                                                    // chains without presents

private:
    void Claim(int itemId, int level);
    void AddToUnclaimedItem(int itemId, int level);
    void RemoveFromUnclaimedItem(int itemId, int level);

    Listeners<int, int> onAdd;
    Listeners<int, int> onUnclaimed;
};

// The manager of a book. `Ask` and `Tell` find a manager by the class of the operation, so what they are used for
// stands here once more.
template <class T> class DiscoveryBookManager : public Manager<T>, public DiscoveryBook {
public:
    using Listener = CallbackWith<int, int>;

    bool IsItemDiscovered(int itemId, int level) const { return DiscoveryBook::IsItemDiscovered(itemId, level); }
    bool IsTypeDiscovered(int itemId) const { return DiscoveryBook::IsTypeDiscovered(itemId); }
    auto GetDiscoveryConfigUI(int itemId) const { return DiscoveryBook::GetDiscoveryConfigUI(itemId); }
    void RegisterOnAddToDiscovery(Listener listener) { DiscoveryBook::RegisterOnAddToDiscovery(std::move(listener)); }
    void RemoveOnAddToDiscovery(const Listener& listener) { DiscoveryBook::RemoveOnAddToDiscovery(listener); }
    void RegisterOnUnClaimedItemValueChange(Listener listener) {
        DiscoveryBook::RegisterOnUnClaimedItemValueChange(std::move(listener));
    }
    void RemoveOnUnClaimedItemValueChange(const Listener& listener) {
        DiscoveryBook::RemoveOnUnClaimedItemValueChange(listener);
    }

    FIELDS_OF(Manager<T>, contents, nonDiscovaryItem)
};

}  // namespace com::brenk::merge_game
