/*
 * Runs the inventory window with its tabs for ingredients, juices and dragons. Each tab handler
 * empties its shelf and fills it again from InventoryManager, so the lists show the counts at the
 * moment of the tap. A routine started on opening keeps the dragon mark up to date.
 */
#include "game/goals/inventory/InventoryView.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/goals/inventory/InventoryItem.h"
#include "game/goals/inventory/InventoryManager.h"

namespace com::brenk::merge_game {

REGISTER(InventoryView)

namespace {

constexpr int kWholeDroplet = 2;  // the level that a dragon drinks

void Put(ScrollList& shelf, int itemId, int level, int count) {
    // Used-up items stay in the store with a count of 0, and this keeps them off the shelf.
    if (count > 0) shelf.Add<InventoryItem>().Show(itemId, level, count);
}

}  // namespace

// The yes or no turns into 1 or 0, so several waiting dragons still count as one piece of news.
int InventoryView::NewsCount() const { return Ask(&InventoryManager::IsAnyDragonRemainClaim); }

void InventoryView::Init() {
    BaseView::Init();
    tabSelection->Init(false);
}

void InventoryView::OnShowStart() {
    BaseView::OnShowStart();
    OnIngrdientButtonClick();
    Start(ShowWhatWaits());
}

Routine InventoryView::ShowWhatWaits() {
    for (;;) {
        // Polled four times a second, so the mark goes out soon after the last present is claimed.
        dragonNotification->SetActive(NewsCount() > 0);
        co_await Seconds(0.25f);
    }
}

void InventoryView::OnIngrdientButtonClick() {
    tabSelection->SetDefaultTab(Ingredient);
    ingredients->Clear();
    for (auto& [id, count] : InventoryManager::Instance->Ingredients()) Put(*ingredients, id, 0, count);
}

void InventoryView::OnJuiceButtonClick() {
    tabSelection->SetDefaultTab(Juice);
    juices->Clear();
    for (auto& [level, count] : InventoryManager::Instance->Juice()) Put(*juices, ItemIDConstant::Juice, level, count);
}

void InventoryView::OnDropletButtonClick() {
    // Leaves before the tab is switched, so the player stays on the present tab and only sees the
    // message.
    if (!Ask(&DiscoveryManager::IsTypeDiscovered, ItemIDConstant::DragonItem))
        return ToastMessageView::Tell("Unlock the Dragons first !!");
    tabSelection->SetDefaultTab(Dragon);
    const InventoryManager& store = *InventoryManager::Instance;
    // Droplets are counted by item id without regard to level; the level here only chooses the
    // picture and name.
    droplet->Show(ItemIDConstant::Droplet, kWholeDroplet, store.GetDropletSize(ItemIDConstant::Droplet));
    dragons->Clear();
    for (auto& [_, dragon] : store.dragonInfo) dragons->Add<InventoryDragonItem>().Show(dragon);
}

void InventoryView::OnFindButtonClick() {
    Hide();
    ShowWay(dropletAction);
}

}  // namespace com::brenk::merge_game
