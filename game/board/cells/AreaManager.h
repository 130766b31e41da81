#pragma once

#include "game/board/cells/Area.h"
#include "game/board/find/FindAction.h"
#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

class TutorialPointer;

// Fills the areas when their scene starts. Each kind of board has one.
class AreaItemLoader : public Referable {
public:
    virtual void LoadItems() = 0;

    FIELDS()

protected:
    void LoadMapItem();
};

// The board: its areas in their order, what happens on it, and where things are.
class AreaManager : public Manager<AreaManager> {
public:
    // The cell that was healed last.
    struct LastHealCellConfig {
        int areaId = 0;
        int cellId = 0;
        FIELDS(areaId, cellId)
    };

    void OnCreated() override;
    void OnStarted() override;
    void Init();
    bool HasLoaded() const { return hasLoaded; }  // everything stands in its place
    void LoadCellData();

    const std::vector<Ref<Area>>& GetAreas() const { return areas; }
    Area* GetArea(int areaId) const;
    BaseCell* FindCell(int areaId, int cellId) const;
    std::vector<BaseCell*> FindCells(const OrderedMap<int, std::vector<int>>& cellsByArea) const;  // those that exist
    const LastHealCellConfig& LastHealCellData() const { return lastHealCellData; }
    void SetLastHealCell(const BaseCell& cell) { lastHealCellData = {cell.MyArea().AreaId(), cell.CellId()}; }

    // Placing new items. The first three answer false when the board is full.
    bool AddItemNearbyCell(BaseCell& cell, int itemID, int level, float animationDelay = 0,
                           bool isMakeReadyItem = false, bool isRedirectCamera = false);
    bool AddItem(GameObject& from, int itemID, int level, bool isMakeReadyItem = false, bool isRedirectCamera = false);
    bool AddItemNearSameItem(GameObject& from, int itemID, int level, bool isMakeReadyItem = false,
                             bool isRedirectCamera = false);
    bool AddItemInPerticulerArea(GameObject& from, int itemID, int level, bool isMakeReadyItem, int areaId);
    bool AddItemToSpecificCell(BaseCell& baseCell, BaseCell* targetCell, int itemID, int level);
    BaseCell* FindEmptyCell(const Area& area) const;  // for what finds no place in `area` where one would see it
    Area* FindNearArea(vec3 position) const;
    bool IsAnyEmptyCell() const;

    // Questions about the whole board.
    std::vector<BaseCell*> GetSameTypeAllItemCell(int itemId, int itemLevel) const;
    std::vector<BaseCell*> GetSameTypeMergebleItemCell(int itemId, int itemLevel) const;
    std::vector<BaseCell*> FindItemCell(int itemId, int itemLevel) const;
    std::vector<BaseCell*> GetItemsWithItemId(int itemId, bool onlyMergeableItem) const;
    BaseCell* FindMergeableItem() const;  // anywhere, by chance
    bool HasThreeAlike() const;           // that can be merged, wherever they lie
    bool IsCastlePutItemTypeItemIsReady(int itemId, int itemLevel) const;
    std::vector<BaseItem*> GetAllItems() const;
    Area* GetLastUnlokedArea() const;
    Area* GetNextLockArea() const;
    bool IsUNlockArea(int areaId) const;

    // Blocked cells.
    BaseCell* FindBlockerCell(const Area& area) const;
    void HealArea(int healPoint, BaseCell& cell);
    void HealArea(GameObject& from, Callback animationFinishAction);            // by the key
    int HealSeasonalEventCell(int healPoint, GameObject* healCloverTransform);  // what is left of the points
    void ShowSeasonalEventAreaHealCellInfo();  // on the cell that the next clovers wake
    std::optional<SeasonalEvenHealPointDataConfig> GetSeasonalHealPointData()
        const;  // of the cell that the next clovers wake; none: all are awake
    BaseCell* GetUnHealCell() const;
    std::vector<BaseCell*> GetUnlockCell() const;
    void LockCellTemp(int areaId, const std::vector<int>& cellIds);  // only the listed cells stay usable
    void UnlockTmpLockCell(int areaId);

    void ConvertAllItemToCoin(int itemID);
    void ConvertDraconiteToDroplet(int itemID);
    void ShowAreaRemovePopup(int areaId);

    // Pointers that show the player a place for a moment. So far beside it, the view has to leave room for them.
    static constexpr vec3 kToPointer{0.8f, 0, 0.8f};
    TutorialPointer* ShowPointerAtCell(BaseCell& cell);
    void ShowPush(BaseCell& cell, const BaseCell& onto);  // the finger glides from one to the other
    void ShowPointerOnArea(Area& area);
    void ShowPointerOnBlockerCell(BaseCell& cell);
    void ShowPointerOnKey();

    // What happens on the board.
    using ItemEvent = CallbackWith<int, int, BaseCell*>;  // item id, level, cell
    using CellEvent = CallbackWith<int, int>;             // area id, cell id
    void RegisterAreaUnlockEvent(CallbackWith<int> callback) { onAreaUnlock.Add(std::move(callback)); }
    void DeregisterAreaUnlockEvent(const CallbackWith<int>& callback) { onAreaUnlock.Remove(callback); }
    void OnAreaUnlock(int areaId) { onAreaUnlock.Raise(areaId); }
    void RegisterOnItemAdd(ItemEvent callback) { onItemAdd.Add(std::move(callback)); }
    void DeregisterOnItemAdd(const ItemEvent& callback) { onItemAdd.Remove(callback); }
    void OnItemAdd(int itemId, int level, BaseCell& cell) { onItemAdd.Raise(itemId, level, &cell); }
    void RegisterOnItemRemove(ItemEvent callback) { onItemRemove.Add(std::move(callback)); }
    void DeregisterOnItemRemove(const ItemEvent& callback) { onItemRemove.Remove(callback); }
    void OnItemRemove(int itemId, int level, BaseCell& cell) { onItemRemove.Raise(itemId, level, &cell); }
    void RegisterOnItemClick(ItemEvent callback) { onItemClick.Add(std::move(callback)); }
    void DeregisterOnItemClick(const ItemEvent& callback) { onItemClick.Remove(callback); }
    void OnOnItemClick(int itemId, int level, BaseCell& cell) { onItemClick.Raise(itemId, level, &cell); }
    void RegisterOnItemHarvest(ItemEvent callback) { onItemHarvest.Add(std::move(callback)); }
    void DeregisterOnItemHarvest(const ItemEvent& callback) { onItemHarvest.Remove(callback); }
    void OnItemHarvest(int itemId, int level, BaseCell& cell) { onItemHarvest.Raise(itemId, level, &cell); }
    // An item is ready: it was made, or whoever built it is done. That may have been while the player was away.
    using ItemDone = CallbackWith<const BaseItem*, DateTime>;
    void RegisterOnItemDone(ItemDone callback) { onItemDone.Add(std::move(callback)); }
    void OnItemDone(const BaseItem& item, DateTime doneAt) { onItemDone.Raise(&item, doneAt); }
    void RegisterOnBlockCellItemUnlock(ItemEvent callback) { onBlockCellItemUnlock.Add(std::move(callback)); }
    void DeregisterOnBlockCellItemUnlock(const ItemEvent& callback) { onBlockCellItemUnlock.Remove(callback); }
    void OnBlockCellItemUnlock(int itemId, int level, BaseCell& cell) {
        onBlockCellItemUnlock.Raise(itemId, level, &cell);
    }
    void RegisterOnCellUnblock(CellEvent callback) { onCellUnblock.Add(std::move(callback)); }
    void DeregisterOnCellUnblock(const CellEvent& callback) { onCellUnblock.Remove(callback); }
    void InvokeOnCellUnblock(int areaId, int cellId) { onCellUnblock.Raise(areaId, cellId); }
    void RegisterOnCellHeal(CellEvent callback) { onCellHeal.Add(std::move(callback)); }
    void DeregisterOnCellHeal(const CellEvent& callback) { onCellHeal.Remove(callback); }
    void OnCellHeal(int areaId, int cellId) { onCellHeal.Raise(areaId, cellId); }
    void RegisterOnAllAreaItemLoad(Callback callback) { onAllAreaItemLoad.Add(std::move(callback)); }
    void DeregisterOnAllAreaItemLoad(const Callback& callback) { onAllAreaItemLoad.Remove(callback); }
    void OnAllAreaItemLoad() { onAllAreaItemLoad.Raise(); }

    FIELDS_OF(Manager<AreaManager>, tutorialPointerPrefab, areaItemLoader, areaLockfindActions)

private:
    static constexpr const char* LAST_HEAL_CELL = "lastHealCell";

    BaseCell* NextSeasonalCell() const;
    void FindNeighbours();
    void SortAreas();
    TutorialPointer* PointAt(vec3 position, vec3 offset, float rotation, Callback onHidden = {});

    std::vector<Ref<Area>> areas;
    Template tutorialPointerPrefab;
    std::shared_ptr<AreaItemLoader> areaItemLoader;
    FindActions areaLockfindActions;  // to keys
    LastHealCellConfig lastHealCellData;
    Ref<BaseCell> lastSelectedBlockerCell;
    bool isShowArrowOnKey = false;
    bool hasLoaded = false;

    Listeners<int> onAreaUnlock;
    Listeners<int, int, BaseCell*> onItemRemove, onItemAdd, onItemClick, onBlockCellItemUnlock, onItemHarvest;
    Listeners<const BaseItem*, DateTime> onItemDone;
    Listeners<int, int> onCellHeal, onCellUnblock;
    Listeners<> onAllAreaItemLoad;
};

// Loads the cells with what lies on them, then the things that cover several cells.
class GamePlayItemLoader : public AreaItemLoader {
public:
    void LoadItems() override;
    FIELDS_OF(AreaItemLoader)
};

}  // namespace com::brenk::merge_game
