/*
 * Keeps the book of items that have been made, by id and level, and knows which of them still have
 * a present to claim. The entries in Realm are what is saved; unClaimedItem is a list drawn from
 * them by FindPresents when the manager is created, and kept in step as items are added and
 * claimed. A new item comes in through AddToDiscovery, which lets AddItem enter and save it and
 * may then send its picture flying to the book.
 */
#include "game/board/discovery/DiscoveryManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/realm/Realm.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Lessons.h"
#include "game/presentation/effects/VFXView.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/review/ReviewAndHelpManager.h"

namespace com::brenk::merge_game {

REGISTER(DiscoveryManager)

namespace {

// Item id → level → whether its present was claimed.
auto& Entries() { return Realm::Here().Board().discoveries; }
void SaveEntries() { Realm::Here().SaveDiscovery(); }

// The player has heard of the book.
bool IsBookKnown() { return IsPast(Lesson::Book); }

// Waits until the thing has its size: what has yet to leap out of a chest is a surprise.
Routine FlyToBook(RoutineHost, int itemId, int level, Ref<GameObject> thing) {
    co_await NextFrame();  // it sets out only now
    // A thing that is gone ends the wait too, and then nothing flies.
    co_await Until([=] { return !thing || thing->LocalScale().x >= 1; });
    auto* flights = GameplayUIManager::Find<VFXView>();
    const Picture icon = ResourceManager::Instance->GetItemRender(itemId, level);
    if (thing && flights) flights->discoveryItemAnimation->StartAnimation(thing->Position(), 1, icon, false);
}

}  // namespace

void DiscoveryManager::OnCreated() {
    Manager::OnCreated();
    // Only the manager that became the Instance goes through the entries, as this can change and
    // save them.
    if (Instance == this) FindPresents();
}

// --- What it knows ---

bool DiscoveryManager::IsItemDiscovered(int itemId, int level) const {
    const auto* levels = Entries().Find(itemId);
    // What wasMadeBySleepers confirms counts as discovered without an entry, so AddItem makes none
    // for it.
    return (levels && levels->Has(level)) || IsMetaItemDiscovered(itemId, level);
}

bool DiscoveryManager::IsMetaItemDiscovered(int itemId, int level) const { return wasMadeBySleepers(itemId, level); }

bool DiscoveryManager::IsTypeDiscovered(int itemId) const {
    const auto* levels = Entries().Find(itemId);
    return levels && !levels->empty();
}

bool DiscoveryManager::IsDiscoveredItemClaim(int itemId, int level) const {
    const auto* levels = Entries().Find(itemId);
    // A level without an entry counts as claimed, for there is nothing to fetch.
    return !levels || levels->Get(level, true);
}

bool DiscoveryManager::IsItemClaimed(int itemId, int level) const {
    const auto* levels = unClaimedItem.Find(itemId);
    // This can differ from IsDiscoveredItemClaim: after loading, a level that its chain lacks is
    // unclaimed in the entries but missing from this list, so here it counts as claimed.
    return !levels || !Contains(*levels, level);
}

bool DiscoveryManager::HasPresentOn(const DiscoveryUiConfig& page) const {
    return std::ranges::any_of(page.itemConfigs,
                               [this](auto& item) { return !IsItemClaimed(item.itemId, item.itemLevel); });
}

bool DiscoveryManager::IsAnyCharactersItemUnclaim(int itemType) const {
    return unClaimedItem.Has(itemType) || unClaimedItem.Has(ItemIDConstant::Character);
}

int DiscoveryManager::GetMaxLevelDiscoverItem(int itemId) const {
    const int last = ResourceManager::Instance->GetItemMaxLevel(itemId);
    // Counts up to the first gap. In a long enough chain with levels 0, 1 and 3 discovered, the
    // loop stops at 2 and the answer is 1. Without level 0 it is -1.
    int level = 0;
    while (level < last && IsItemDiscovered(itemId, level)) ++level;
    return level - 1;
}

std::shared_ptr<DiscoveryUiConfig> DiscoveryManager::GetDiscoveryConfigUI(int itemId) const {
    auto page = contents->FindPage(itemId);
    // An id that no page lists gets one made from its chain. If that fails as well, the answer is
    // null and callers have to check for it.
    if (!page) page = DiscoveryUiConfig::OfChain(itemId);
    if (!page) LogError("discoveryUiConfigMapping not found");
    return page;
}

// --- What comes into it, and the presents for it ---

// A level that the chain lacks isn't in the book either, and its present waits until the chain has it again.
bool DiscoveryManager::HasPresent(int itemId, int level) const {
    if (Contains(nonDiscovaryItem, itemId)) return false;
    const auto chain = Ask(&ResourceManager::GetItemContainer, itemId);
    // An id without any chain still counts as having a present; only a chain that is found can
    // rule a level out.
    return !chain || chain->GetItemConfig(level);
}

void DiscoveryManager::FindPresents() {
    // Gathered first and claimed after the loop, so that the entries aren't written to while they
    // are being walked.
    std::vector<std::pair<int, int>> withoutPresent;
    for (auto& [itemId, levels] : Entries())
        for (auto& [level, isClaimed] : levels) {
            if (isClaimed) continue;
            if (HasPresent(itemId, level))
                AddToUnclaimedItem(itemId, level);
            else if (Contains(nonDiscovaryItem, itemId))
                withoutPresent.emplace_back(itemId, level);
        }
    for (auto [itemId, level] : withoutPresent) Claim(itemId, level);
    if (!withoutPresent.empty()) SaveEntries();
}

void DiscoveryManager::AddToDiscovery(int itemID, int level, GameObject* origin) {
    // Held as a Ref and tested only after the events, in case the thing goes while they are
    // raised.
    const Ref<GameObject> from = origin;
    const bool isNew = AddItem(itemID, level);
    // Raised each time an item is made, whereas onAdd is raised only when it is new to the book.
    onMade.Raise(itemID, level);
    // Items that lie on the board from the start enter the book while nobody can see it.
    const bool isSeen = Ask(&AreaManager::HasLoaded) && !isSceneStarting();
    if (isNew && from && HasPresent(itemID, level) && IsBookKnown() && isSeen)
        Start(FlyToBook(*this, itemID, level, from));
}

void DiscoveryManager::OnNewItem(int itemId, int level) {
    Tell(&AnalyticsEventManager::LogEvent_DiscoveryInfo, itemId, level);
    Tell(&ReviewAndHelpManager::OnItemAdd, itemId, level);
}

bool DiscoveryManager::AddItem(int itemId, int level) {
    if (IsItemDiscovered(itemId, level)) return false;
    // The entry is there before anyone is told, so a listener finds the item discovered, and
    // adding it again from there does nothing.
    Entries()[itemId][level] = false;
    OnNewItem(itemId, level);
    onAdd.Raise(itemId, level);
    // An item without a present is claimed at once, so it never shows up as waiting. The save
    // below covers both cases.
    if (HasPresent(itemId, level))
        AddToUnclaimedItem(itemId, level);
    else
        Claim(itemId, level);
    SaveEntries();
    return true;
}

void DiscoveryManager::AddRewardClaim(int itemId, int level) {
    Claim(itemId, level);
    SaveEntries();
}

void DiscoveryManager::RemoveAllFromUnClaimItem(int itemId) {
    const auto chain = ResourceManager::Instance->GetItemContainer(itemId);
    if (!chain || !unClaimedItem.Has(itemId)) return;
    for (auto& [level, item] : chain->items) Claim(itemId, level);
    unClaimedItem.Remove(itemId);
    SaveEntries();
}

void DiscoveryManager::Claim(int itemId, int level) {
    // Makes the entry if there is none, and doesn't save, so that several claims can share one
    // save. Callers do that afterwards.
    Entries()[itemId][level] = true;
    RemoveFromUnclaimedItem(itemId, level);
}

void DiscoveryManager::AddToUnclaimedItem(int itemId, int level) {
    auto& levels = unClaimedItem[itemId];
    AddOnce(levels, level);
    // Raised even if the level was listed already, while the removal below only raises it when
    // something was taken out.
    onUnclaimed.Raise(itemId, level);
}

void DiscoveryManager::RemoveFromUnclaimedItem(int itemId, int level) {
    auto* levels = unClaimedItem.Find(itemId);
    if (!levels || !std::erase(*levels, level)) return;
    // The id goes with its last level, since IsAnyCharactersItemUnclaim only asks whether the id
    // is there. Listeners are told afterwards and see the new state.
    if (levels->empty()) unClaimedItem.Remove(itemId);
    onUnclaimed.Raise(itemId, level);
}

}  // namespace com::brenk::merge_game
