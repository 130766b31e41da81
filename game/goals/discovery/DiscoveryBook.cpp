/*
 * Keeps two records in step: the entries, which hold a claimed flag for each item id and level,
 * and unClaimedItem, which lists the levels whose present waits. Open builds the second from the
 * first, AddItem feeds both, and Claim sets the flag and takes the level off the waiting list.
 * Claim doesn't save, so the methods that call it do so once they are through. Subclasses decide
 * where the entries live and how they are saved.
 */
#include "game/goals/discovery/DiscoveryBook.h"

#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"

namespace com::brenk::merge_game {

// --- What it knows ---

bool DiscoveryBook::IsItemDiscovered(int itemId, int level) const {
    const auto* levels = Discoveries().Find(itemId);
    return (levels && levels->Has(level)) || IsKnownElsewhere(itemId, level);
}

bool DiscoveryBook::IsTypeDiscovered(int itemId) const {
    const auto* levels = Discoveries().Find(itemId);
    return levels && !levels->empty();
}

bool DiscoveryBook::IsDiscoveredItemClaim(int itemId, int level) const {
    const auto* levels = Discoveries().Find(itemId);
    // A level without an entry falls back to true, so only an entry that is still unclaimed gives
    // false.
    return !levels || levels->Get(level, true);
}

bool DiscoveryBook::IsItemClaimed(int itemId, int level) const {
    const auto* levels = unClaimedItem.Find(itemId);
    return !levels || !Contains(*levels, level);
}

bool DiscoveryBook::HasPresentOn(const DiscoveryUiConfig& page) const {
    return std::ranges::any_of(page.itemConfigs,
                               [this](auto& item) { return !IsItemClaimed(item.itemId, item.itemLevel); });
}

bool DiscoveryBook::IsAnyCharactersItemUnclaim(int itemType) const {
    return unClaimedItem.Has(itemType) || unClaimedItem.Has(ItemIDConstant::Character);
}

int DiscoveryBook::GetMaxLevelDiscoverItem(int itemId) const {
    // If last is 5 and levels 0, 1 and 3 are known, the loop stops at 2 and the result is 1. With
    // all of them known it stops at 5 and gives 4.
    const int last = ResourceManager::Instance->GetItemMaxLevel(itemId);
    int level = 0;
    while (level < last && IsItemDiscovered(itemId, level)) ++level;
    return level - 1;
}

std::shared_ptr<DiscoveryUiConfig> DiscoveryBook::GetDiscoveryConfigUI(int itemId) const {
    auto page = contents->FindPage(itemId);
    if (!page) page = DiscoveryUiConfig::OfChain(itemId);
    if (!page) LogError("discoveryUiConfigMapping not found");
    return page;
}

// --- What comes into it, and the presents for it ---

// What the chain has no longer can't be found in the book either.
bool DiscoveryBook::HasPresent(int itemId, int level) const {
    if (Contains(nonDiscovaryItem, itemId)) return false;
    const auto chain = Ask(&ResourceManager::GetItemContainer, itemId);
    // Without a chain to look in, the level keeps its present; only a chain that lacks the level
    // rules it out.
    return !chain || chain->GetItemConfig(level);
}

void DiscoveryBook::Open() {
    // Collected first and claimed after the loop, so that Claim doesn't write to the entries while
    // they are being walked.
    std::vector<std::pair<int, int>> withoutPresent;
    for (auto& [itemId, levels] : Discoveries())
        for (auto& [level, isClaimed] : levels) {
            if (isClaimed) continue;
            if (HasPresent(itemId, level))
                AddToUnclaimedItem(itemId, level);
            else
                withoutPresent.emplace_back(itemId, level);
        }
    for (auto [itemId, level] : withoutPresent) Claim(itemId, level);
    if (!withoutPresent.empty()) SaveDiscovery();
}

bool DiscoveryBook::AddItem(int itemId, int level) {
    if (IsItemDiscovered(itemId, level)) return false;
    // The entry stands before anyone is told, so a listener that asks finds the item discovered.
    // Its present begins to wait only after onAdd, and the book is saved last, with the final
    // flag.
    Discoveries()[itemId][level] = false;
    OnNewItem(itemId, level);
    onAdd.Raise(itemId, level);
    if (HasPresent(itemId, level))
        AddToUnclaimedItem(itemId, level);
    else
        Claim(itemId, level);
    SaveDiscovery();
    return true;
}

void DiscoveryBook::AddRewardClaim(int itemId, int level) {
    Claim(itemId, level);
    SaveDiscovery();
}

void DiscoveryBook::RemoveAllFromUnClaimItem(int itemId) {
    const auto chain = ResourceManager::Instance->GetItemContainer(itemId);
    if (!chain || !unClaimedItem.Has(itemId)) return;
    for (auto& [level, item] : chain->items) Claim(itemId, level);
    // Claim has handled the levels that the chain has; this drops any other level still listed
    // under the item.
    unClaimedItem.Remove(itemId);
    SaveDiscovery();
}

void DiscoveryBook::Claim(int itemId, int level) {
    Discoveries()[itemId][level] = true;
    RemoveFromUnclaimedItem(itemId, level);
}

void DiscoveryBook::AddToUnclaimedItem(int itemId, int level) {
    auto& levels = unClaimedItem[itemId];
    AddOnce(levels, level);
    onUnclaimed.Raise(itemId, level);
}

void DiscoveryBook::RemoveFromUnclaimedItem(int itemId, int level) {
    auto* levels = unClaimedItem.Find(itemId);
    // A level that wasn't waiting ends here, so claiming twice tells the listeners only once.
    if (!levels || !std::erase(*levels, level)) return;
    // An empty list must not stay behind, because IsAnyCharactersItemUnclaim only asks whether the
    // item has one.
    if (levels->empty()) unClaimedItem.Remove(itemId);
    onUnclaimed.Raise(itemId, level);
}

}  // namespace com::brenk::merge_game
