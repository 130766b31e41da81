/*
 * Each rule tests the picked item and the drop cell and hands the verdict to `Apply`, which runs
 * the callback if it holds and returns it. Only `PutCellBlock` copes with a null drop cell; the
 * others need one, and an item on the pick cell.
 */
#include "game/board/merge/BaseMergeRule.h"

#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ItemIDConstant.h"

namespace com::brenk::merge_game {

namespace {

// A booster is the last of its chain.
bool IsBooster(const BaseItem& item, int itemId) { return item.MyItemID() == itemId && !item.CanMergeItem(); }

}  // namespace

// True means refused. A cell with an item still takes another if it isn't blocked and its item can
// move.
bool PutCellBlock::CanPutItem(BaseCell& pickCell, BaseCell* dropCell) {
    const auto takesItem = [](const BaseCell& cell) {
        return cell.HasItem() ? !cell.IsBlock() && cell.Item()->CanMoveItem() : cell.IsFree();
    };
    return Apply(!dropCell || !takesItem(*dropCell), pickCell, dropCell);
}

bool SameTypeMerge::CanPutItem(BaseCell& pickCell, BaseCell* dropCell) {
    const BaseItem &picked = *pickCell.Item(), *other = dropCell->Item();
    return Apply(other && BaseItem::IsMyTypeAndLevel(picked, *other) && picked.CanMergeItem() && other->CanMergeItem(),
                 pickCell, dropCell);
}

// A target at the end of its chain doesn't count, nor does another crystal.
bool CrystalBoosterMerge::CanPutItem(BaseCell& pickCell, BaseCell* dropCell) {
    const BaseItem* other = dropCell->Item();
    const bool isTarget = other && other->CanMergeItem() && other->MyItemID() != ItemIDConstant::Crystal;
    return Apply(isTarget && IsBooster(*pickCell.Item(), ItemIDConstant::Crystal), pickCell, dropCell);
}

bool InstantWorkerBoosterMerge::CanPutItem(BaseCell& pickCell, BaseCell* dropCell) {
    return Apply(dropCell->HasItem() && IsBooster(*pickCell.Item(), ItemIDConstant::InstantWorker), pickCell, dropCell);
}

}  // namespace com::brenk::merge_game
