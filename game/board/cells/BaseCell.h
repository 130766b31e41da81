#pragma once

#include "game/core/realm/CellConfig.h"

namespace com::brenk::merge_game {

class Area;
class BaseItem;

// The item that a cell starts with.
struct DefalutDataConfig {
    int itemID = 0;
    int level = 0;
    FIELDS(itemID, level)
};

// How far clovers have come with a cell that they are to wake.
struct SeasonalEvenHealPointDataConfig {
    int curruntHealPoint = 0;
    int targetHealPoint = 0;
};

// What becomes of a new item when it is on its cell.
struct Arrival {
    bool isReady = false;   // it is built, as all that comes out of a chest
    bool isMerged = false;  // it gives what a merge gives
    FIELDS(isReady, isMerged)
};

// One place on the board. It holds at most one item, and while it is blocked it neither takes nor gives one.
// What the kinds of cells differ in (where their state is saved, what frees them) is virtual.
class BaseCell : public Component {
public:
    int CellId() const { return cellId; }
    Area& MyArea() const { return *myArea; }
    BaseItem* Item() const { return item.Get(); }
    bool HasItem() const { return bool(item); }
    bool IsFree() const { return !HasItem() && !IsBlock() && !awaited; }
    bool InvitesItem() const;  // free, and what comes here will be seen
    const std::vector<Ref<BaseCell>>& NearByCell() const { return nearByCell; }  // left, right, up, down
    const std::vector<Ref<BaseCell>>& GroupCells() const { return groupCells; }
    vec3 Position() const { return object.Position(); }

    // Putting items here and taking them away.
    void PutItem(BaseItem* newItem);  // or none; saves
    void SetItem(BaseItem* newItem, bool canAddToSortedCell);
    void AddToSortedCell();
    void ResetLastPosition();
    // A new item; with `from` it flies in from there, else it drops onto its cell.
    void AddItem(int itemID, int level, const FieldMap* data = nullptr, GameObject* from = nullptr,
                 float animationDelay = 0, bool isMakeReadyItem = false);
    virtual void RemoveItem(BaseCell* putCell, float animationDelay);
    // Puts the item here that a merge makes, and lets it give its merge rewards.
    void UpgradeItemLevel(int level, int itemID, BaseCell* putCell);
    void RemoveAndCreteItem(int itemID, int level, bool makeReady, float delay = 0);
    void ConvertItemToCoin(int itemID, int level);
    void ActiveSpriteRender(bool active);
    void ShowTile(const Picture& tile);

    // The first neighbour that invites an item, and the neighbours that hold one.
    BaseCell* GetNearEmptyCell() const;
    std::vector<BaseCell*> GetNeighborCell() const;

    // Blocked: by itself, for the moment, or because its whole area is locked.
    virtual bool IsBlock() const;
    virtual void SetIsBlock(bool isBlocked);
    bool TmpLock = false;  // never saved

    virtual void LoadStoredItem() {}
    virtual void SetBlockCell() {}
    virtual int HealSeasonalEventCell(int healPoint, GameObject* clover) { return (void)clover, healPoint; }
    virtual int HealCell(int healPoint, BaseCell* cell) { return (void)healPoint, (void)cell, 0; }
    virtual void HealCell() {}
    virtual void CreateDefaultConfig() {}
    virtual void SaveData() {}
    virtual void DeleteData() {}
    virtual void LoadData(bool canDefaultCastleUnlock) { (void)canDefaultCastleUnlock; }
    virtual void UnlockCell() {}
    virtual void OnCellClick();
    virtual BaseCell* GetNearestBlockerCell() const { return nullptr; }
    virtual void convertCharaterItemToCoin(int coin, int level) { (void)coin, (void)level; }
    virtual void SetCellGraphics() {}
    virtual int GetHealPriority() const { return 0; }
    virtual void ShowSeasonalEventAreaHealCellInfo() {}
    virtual SeasonalEvenHealPointDataConfig GetSeasonalHealPointData() const { return {}; }
    virtual void LoadDefaultData();

    FIELDS_OF(Component, cellId, spriteRenderer, groupCells)

protected:
    // Asks the catalogue for an item that was saved, and puts a copy below the area when it comes, as a rule within the
    // call. False when it knows none. Until it is there the cell isn't free.
    using Appears = std::function<void(BaseItem&)>;
    bool CreateObject(int itemID, int level, const FieldMap& saved, Appears appears = {});
    void CreateDefaultItem(bool isReady);
    bool BelongsToOtherGame(int itemID, int level);

    int cellId = 0;
    Ref<Area> myArea;
    std::optional<DefalutDataConfig> defaultData;
    Ref<SpriteRenderer> spriteRenderer;
    std::vector<Ref<BaseCell>> groupCells;  // their blocked state follows this cell's
    std::vector<Ref<BaseCell>> nearByCell;
    bool isBlock = false;
    Ref<BaseItem> item;
    std::optional<FieldMap> awaited;  // the record of an item that has yet to come

private:
    void CreateNewObject(int itemID, int level, const Arrival& arrival, Appears appears,
                         const FieldMap* data = nullptr);
    void Place(int itemID, int level, const Template& prefab, const FieldMap& record, const Appears& appears);
    void Welcome(BaseItem& made, const Json& saved);

    friend class Area;
    friend class AreaManager;
};

// The place of the board on which a point lies: x to the right, z to the back. Each holds one cell at most.
inline std::pair<int, int> PlaceOnBoard(vec3 point) { return {int(std::lround(point.x)), int(std::lround(point.z))}; }

// Where the board looks for the next free place: a later candidate wins only when it is strictly nearer.
template <class List, class IsGood> auto* NearestTo(vec3 point, const List& candidates, IsGood isGood) {
    std::remove_reference_t<decltype(*candidates.front())>* best = nullptr;
    float bestDistance = INFINITY;
    for (auto& candidate : candidates) {
        if (!isGood(*candidate)) continue;
        const float distance = glm::distance(point, candidate->Position());
        if (distance >= bestDistance) continue;
        bestDistance = distance;
        best = &*candidate;
    }
    return best;
}

}  // namespace com::brenk::merge_game
