#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class BaseCell;

// What is remembered of the bag.
struct MetaStorageDataConfig {
    using Levels = OrderedMap<int, int>;  // level → how many

    OrderedMap<int, Levels> items;  // by their id, in the order in which they first came
    int sloatCount = 8;             // its places
    FIELDS(items, sloatCount)
};

// The bag of the Snoring Island, in which sleepers and animals wait for their turn: who is in there, and how many more
// find room.
class MetaStorageManager : public Manager<MetaStorageManager> {
public:
    bool IsEnableStorage() const;  // a lesson has explained it
    bool IsStorageViewActive() const;
    bool IsvalidItemToPutInStorage(int itemId) const { return Contains(validStorageItemList, itemId); }

    const OrderedMap<int, MetaStorageDataConfig::Levels>& AllItems() const { return data.items; }
    int GetItemCount(int itemId, int level) const;
    int GetSpecificItemCount(int itemId) const;  // of all levels
    int GetAllItemsCount() const;
    int TotalSlotCount() const { return data.sloatCount; }
    int GetRemainSlotCount() const { return data.sloatCount - GetAllItemsCount(); }
    bool IsStorageFull() const { return GetRemainSlotCount() <= 0; }

    bool AddItem(int itemId, int level);     // false: it is full, as the player is told
    bool RemoveItem(int itemId, int level);  // false: nobody like that is in there
    bool PutIn(BaseCell& cell);              // who stands there goes into the bag, if it has room

    int GetSlotPlusGemPrice() const;
    void AddSlot();  // asks whether to buy more places

    // Whether its window is open; and who has come in or gone out, by id and level.
    void RegisterOnStorageOpenClose(CallbackWith<bool> callback) { onOpenOrClose.Add(std::move(callback)); }
    void DeregisterOnStorageOpenClose(const CallbackWith<bool>& callback) { onOpenOrClose.Remove(callback); }
    void OnStorageOpenOrClose(bool isOpen);
    using ItemEvent = CallbackWith<int, int>;
    void RegisterOnAddItemSuccessCellToUI(ItemEvent callback) { onPutIn.Add(std::move(callback)); }
    void DergisterOnAddItemSuccessCellToUI(const ItemEvent& callback) { onPutIn.Remove(callback); }
    void RegisterOnAddItemSuccessUIToCell(ItemEvent callback) { onTakenOut.Add(std::move(callback)); }
    void DergisterOnAddItemSuccessUIToCell(const ItemEvent& callback) { onTakenOut.Remove(callback); }
    void OnTakeOutStorageSuccess(int itemId, int level);

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<MetaStorageManager>, slotPlusCount, validStorageItemList)

private:
    void BuySlotSuccessfully();
    void SaveData() const;
    void Blur(BaseCell& cell, bool isOpen) const;
    void OnItemAdd(int itemId, int level, BaseCell* cell);

    int slotPlusCount = 4;                  // places that are bought at once
    std::vector<int> validStorageItemList;  // whom it takes
    MetaStorageDataConfig data;
    Listeners<bool> onOpenOrClose;
    Listeners<int, int> onPutIn, onTakenOut;
};

}  // namespace com::brenk::merge_game
