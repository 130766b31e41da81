#pragma once

#include "game/board/merge/BasePlacementRule.h"
#include "game/producers/items/GivingItem.h"

namespace com::brenk::merge_game {

// An item that covers several cells, moves as one, and pushes aside what lies in its way: a castle, a mine, a dragon.
// It stands around the first of its points, whose cell is its own. There is one of each level of its chain, which keeps
// a record of itself in place of a cell's:
//
//   for (LargeItem* mine : LargeItem::PlaceAll(ItemIDConstant::Mine)) ...
//
// Each kind of large item tells `Keeping`, and saves itself by `SaveItem`.
class LargeItem : public GivingItem {
public:
    LargeItem() { irremovable = true; }

    // Places one of each level of a chain where it stood. One whose land isn't there stays away.
    static std::vector<LargeItem*> PlaceAll(int itemId);

    // Whether it fits there, with room on the board for all that it would push aside.
    bool CanPlaceItem(vec3 at) const;
    // Takes the cells there, and tells whom it pushed out of them.
    std::vector<Ref<BaseItem>> PlaceItem(vec3 at);
    bool IsAnyCellBlocked() const;

    FieldMap GetData();
    void SaveItem() override;
    FieldMap GetSaveData() override { return {{"Level", level}, {"ItemID", itemID}}; }  // no more for its cells
    void Remember(Memory memory) override;
    bool CanMergeItem() const override { return false; }
    bool CanCallHold() const override { return false; }
    bool IsMyCell(const BaseCell& cell) const override;
    void SetMaterial(const std::shared_ptr<Material>& material, SortingLayer layer) override;

    FIELDS_OF(GivingItem, raycastPoints, areaId, cellId)

protected:
    // Where such items are remembered, by level, and what their place is called there.
    struct Records {
        template <class Keeper>
        Records(Keeper& keeper, const FieldMap* (Keeper::*get)(int) const, void (Keeper::*save)(int, FieldMap),
                const char* position, const char* olderPosition = nullptr)
            : get(std::bind_front(get, &keeper)), save(std::bind_front(save, &keeper)), position(position),
              olderPosition(olderPosition) {}

        std::function<const FieldMap*(int)> get;
        std::function<void(int, FieldMap)> save;
        const char* position;
        const char* olderPosition;  // in older games; may be none
    };
    virtual Records Keeping() = 0;

private:
    std::vector<BaseCell*> CellsAt(vec3 at) const;
    bool IsFreeOfLargeItems(vec3 at) const;
    std::optional<vec3> PlaceIn(const FieldMap* saved);
    std::optional<vec3> FindPlace(const FieldMap* saved);
    bool Arrive();
    void GiveOtherPlaces(const std::vector<Ref<BaseItem>>& pushedOut) const;

    std::vector<vec3> raycastPoints{vec3(0)};  // over each cell that it covers, from its own one
    int areaId = 0;                            // where it begins
    int cellId = 0;
    std::vector<Ref<BaseCell>> cells;
};

// Lets large items be dropped where they fit.
class LargeItemPlacementRule : public BasePlacementRule {
public:
    bool Takes(const BaseCell& pickCell, const BaseCell* dropCell) const override;
    std::vector<Ref<BaseItem>> PlaceItem(BaseCell& pickCell, BaseCell* dropCell) override;

    FIELDS_OF(BasePlacementRule)
};

}  // namespace com::brenk::merge_game
