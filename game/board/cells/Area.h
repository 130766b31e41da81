#pragma once

#include "game/board/cells/BaseCell.h"
#include "game/board/unlock/BaseAreaUnlocker.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

class CloudAnimation;

// What a sign in an area's rows stands for: ["Corn", 0], ["Stones", 1, "locked"] or "locked". Fields that only some
// cells have stand there as well: ["Corn", 0, { "healCount": 3 }].
struct CellSign {
    int chain = ItemIDConstant::None;  // an empty cell
    int level = 0;
    bool isLocked = false;
    Json fields;

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;
};

// A bunch of cells that opens as a whole, behind one cloud. Content draws it as rows of signs: '.' is an empty cell and
// a blank is no cell. Cell 203 is the third of the third row.
class Area : public Component {
public:
    int AreaId() const { return areaId; }
    const std::vector<Ref<BaseCell>>& Cells() const { return cells; }
    bool IsAreaUnlock() const { return isAreaUnlock; }
    void SetIsAreaUnlock(bool isUnlock) { isAreaUnlock = isUnlock; }
    const std::vector<Ref<Area>>& NearBySortedArea() const { return nearBySortedArea; }
    vec3 Position() const;  // the middle of its cells
    BaseAreaUnlocker& Unlocker() const { return *areaUnlocker; }
    bool isUnlocked = false;            // from the start
    bool BringsItem(int itemId) const;  // content has put something of that chain there

    void LoadLock();  // called for all areas before any `LoadData`, which may depend on it
    void LoadData();

    // Cells on which something lies in the saved game, but which are gone since content gave their row a blank or made
    // it shorter. `BringFromLostCells` moves the things to the nearest free cells, as they were; what finds none waits.
    // Things that sleep, or lay beyond the present last row, aren't moved: they wait until their cells return.
    std::vector<int> LostCells() const;
    void BringFromLostCells();

    void OnCreated() override;
    void OnStarted() override;
    void OnDestroyed() override;

    // The index of its items: which cells hold a chain and level, in the order in which they came.
    void AddInSortedCell(int itemId, int level, BaseCell& cell);
    void RemoveFormSortedCell(BaseCell& cell);
    const std::vector<Ref<BaseCell>>& GetSameTypeItemCell(int itemId, int level) const;
    std::vector<BaseCell*> GetSameTypeItemCell(int itemId) const;
    std::vector<BaseCell*> GetItemContainCell() const;
    std::vector<BaseItem*> GetAllItems() const;

    // Where a new or displaced item can go. Each may find nothing.
    BaseCell* FindEmptyCell() const;
    BaseCell* FindNearEmptyCellWithSameItem(int itemId, int itemLevel) const;
    BaseCell* FindNearByEmptyCell(vec3 pos, const BaseCell* except = nullptr) const;
    BaseCell* FindEmptyCell(const BaseCell& cell, int itemID, int level) const;
    BaseCell* FindEmptyCell(vec3 position, int itemID, int level) const;
    BaseCell* FindEmptyCellInPerticlerArea(vec3 position) const;
    BaseCell* FindNearestEmpty(const BaseCell& cell) const;

    // The cells that a merge dropped on `putCell` would take: like items, found outwards from there, never `pickCell`.
    std::vector<Ref<BaseCell>> FindNeighborsWithSameItem(const BaseCell* pickCell, BaseCell& putCell) const;

    // Blockers: items that can't be moved.
    static bool HoldsBlocker(const BaseCell& cell);
    BaseCell* FindNearestBlockerCell(const BaseCell& cell) const;
    BaseCell* FindBlockerCell() const;

    // Temporary locks and healing.
    int HealCell(int healPoint, BaseCell* by);  // the points that are left
    int HealSeasonalEventCell(int healPoint, GameObject* healCloverTransform);
    bool HealCell(GameObject& from, Callback animationFinishAction);   // by the key; false: nothing is blocked
    bool HealCell2(GameObject& from, Callback animationFinishAction);  // shows it only
    void LockCellsTmp();
    void UnlockTmpLockCells();
    void UnlockSpecificCell(const std::vector<int>& cellIds);
    BaseCell* GetUnHealCell() const;
    std::vector<BaseCell*> GetUnlockCell() const;

    // Left to `areaUnlocker`.
    void LockAreaClick() { areaUnlocker->LockAreaClick(); }
    void UnlockArea() { areaUnlocker->UnlockArea(false); }
    void ShowRemoveCloudPopup() { areaUnlocker->ShowUnlockPopup(); }
    GameObject* GetRemovePopTransform() const { return areaUnlocker->GetRemovePopTransform(); }
    void SetClouds() { areaUnlocker->SetClouds(); }
    bool IsShowPointerOnKey() const { return !isUnlocked && areaUnlocker->IsShowPointerOnKey(); }
    bool IsAreaUnlockButNotOpen() const { return areaUnlocker->IsAreaUnlockButNotOpen(); }

    FIELDS_OF(Component, areaId, isUnlocked, areaUnlocker, LockCloudObject, cellTemplate, rows, signs)
    OPERATIONS(UnlockArea, LockAreaClick)

private:
    friend class AreaManager;
    void LayOutCells();
    std::vector<BaseCell*> CellsToHealNext() const;

    int areaId = 0;
    std::vector<Ref<BaseCell>> cells;
    std::vector<Ref<Area>> nearByArea;
    std::vector<Ref<Area>> nearBySortedArea;  // where items go when the neighbourhood is full; the nearest first
    std::shared_ptr<BaseAreaUnlocker> areaUnlocker;
    Ref<CloudAnimation> LockCloudObject;
    OrderedMap<int, OrderedMap<int, std::vector<Ref<BaseCell>>>> itemsSortedCells;
    bool isAreaUnlock = false;

    Template cellTemplate;
    std::vector<std::string> rows;
    OrderedMap<std::string, CellSign> signs;
};

}  // namespace com::brenk::merge_game
