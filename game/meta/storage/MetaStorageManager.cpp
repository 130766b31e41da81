/*
 * Counts who is in the bag by id and level, and how many places it has. PutIn and
 * OnTakeOutStorageSuccess go through AddItem and RemoveItem, which save each change at once;
 * listeners are told after that. The data is kept as text inside MetaDataManager's record, so that
 * manager must exist and have loaded before OnCreated runs here. While the window is open,
 * whatever the bag doesn't take is paled on the board.
 */
#include "game/meta/storage/MetaStorageManager.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/items/BaseItem.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "game/meta/storage/MetaStorageView.h"
#include "game/shop/market/ItemBuyConformationView.h"

namespace com::brenk::merge_game {

REGISTER(MetaStorageManager)

namespace {

int SumOf(const MetaStorageDataConfig::Levels& levels) {
    int sum = 0;
    for (auto& [_, count] : levels) sum += count;
    return sum;
}

}  // namespace

void MetaStorageManager::OnCreated() {
    Manager::OnCreated();
    const auto& saved = MetaDataManager::Instance->PlayerData().storageData;
    // Text that can't be read may have filled data in part, so it is reset to an empty bag with 8
    // places.
    if (saved && !FromText(*saved, data)) data = {};
}

void MetaStorageManager::OnStarted() {
    AreaManager::Instance->RegisterOnItemAdd({this, &MetaStorageManager::OnItemAdd});
}

void MetaStorageManager::SaveData() const {
    MetaDataManager::Instance->PlayerData().storageData = ToText(data);
    MetaDataManager::Instance->SavePlayerData();
}

bool MetaStorageManager::IsEnableStorage() const {
    constexpr int kLesson = 6;  // tutorials/snoring/Bag
    return TutorialManager::IsPast(kLesson, 0);
}

// --- Who is in there ---

int MetaStorageManager::GetItemCount(int itemId, int level) const {
    const auto* levels = data.items.Find(itemId);
    // An id or level that was never put in counts as 0.
    return levels ? levels->Get(level) : 0;
}

int MetaStorageManager::GetSpecificItemCount(int itemId) const { return SumOf(data.items.Get(itemId)); }

int MetaStorageManager::GetAllItemsCount() const {
    int sum = 0;
    for (auto& [_, levels] : data.items) sum += SumOf(levels);
    return sum;
}

bool MetaStorageManager::AddItem(int itemId, int level) {
    // Everybody takes a place of his own, even beside others of his kind: 5 of one and 3 of
    // another fill 8 places.
    if (IsStorageFull()) return ToastMessageView::Tell("Storage is Full"), false;
    ++data.items[itemId][level];
    SaveData();
    onPutIn.Raise(itemId, level);
    return true;
}

bool MetaStorageManager::RemoveItem(int itemId, int level) {
    if (GetItemCount(itemId, level) <= 0) return false;
    // The entry stays when its count falls to 0, so the id keeps its position in the order.
    // Whoever walks through AllItems has to expect zeros.
    --data.items[itemId][level];
    SaveData();
    return true;
}

bool MetaStorageManager::PutIn(BaseCell& cell) {
    const BaseItem* item = cell.Item();
    // AddItem stands last, because it changes the bag and must run only when the other checks have
    // passed.
    if (!item || !IsvalidItemToPutInStorage(item->MyItemID()) || !AddItem(item->MyItemID(), item->Level()))
        return false;
    // Leaves the cell only after the bag has accepted him, so a full bag leaves him standing.
    cell.RemoveItem(nullptr, 0.15f);
    return true;
}

void MetaStorageManager::OnTakeOutStorageSuccess(int itemId, int level) {
    RemoveItem(itemId, level);
    onTakenOut.Raise(itemId, level);
}

// --- More places ---

int MetaStorageManager::GetSlotPlusGemPrice() const {
    constexpr int kCheap = 80;  // so many places cost the same
    // Whole-number division makes steps of 20 places: 80 cost 100 gems, 84 and 119 both give 150,
    // 120 gives 200. The price is for slotPlusCount places together.
    return data.sloatCount <= kCheap ? 100 : (data.sloatCount - 100) / 20 * 50 + 150;
}

void MetaStorageManager::AddSlot() {
    if (auto* question = GameplayUIManager::Find<ItemBuyConformationView>())
        question->Show("Bag", "bag question", slotPlusCount, GetSlotPlusGemPrice(), Picture("bag"),
                       {this, &MetaStorageManager::BuySlotSuccessfully});
}

void MetaStorageManager::BuySlotSuccessfully() {
    data.sloatCount += slotPlusCount;
    SaveData();
    if (auto* window = GameplayUIManager::Find<MetaStorageView>()) window->Refresh();
}

// --- While the bag is open, all that it doesn't take is pale ---

bool MetaStorageManager::IsStorageViewActive() const {
    const auto* window = GameplayUIManager::Find<MetaStorageView>();
    return window && window->IsActive();
}

void MetaStorageManager::OnStorageOpenOrClose(bool isOpen) {
    // Closing walks over the same open cells with false, which undoes the paling.
    for (BaseCell* cell : AreaManager::Instance->GetUnlockCell()) Blur(*cell, isOpen);
    onOpenOrClose.Raise(isOpen);
}

void MetaStorageManager::OnItemAdd(int, int, BaseCell* cell) {
    // Those who come to the board while the window is open missed that walk, so they are paled one
    // by one.
    if (IsStorageViewActive()) Blur(*cell, true);
}

void MetaStorageManager::Blur(BaseCell& cell, bool isOpen) const {
    // A blocked cell is treated as an empty one.
    BaseItem* item = cell.IsBlock() ? nullptr : cell.Item();
    if (item && !IsvalidItemToPutInStorage(item->MyItemID())) item->SetAlphaToBlur(isOpen);
}

}  // namespace com::brenk::merge_game
