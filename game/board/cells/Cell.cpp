/*
 * Loads, saves, locks and frees one cell of the board, whose state lives in a record that Realm
 * hands out. LoadData has to come first, as it sets the `config` that saving, healing and
 * unlocking need. Freeing starts when a blocker leaves: RemoveItem calls HealCell on the
 * neighbours, which clears their lock, runs UnlockCell and passes the call on. UnlockCell saves
 * the new state, tells the board, frees the group cells and lets the item into the book.
 */
#include "game/board/cells/Cell.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/cells/ItemPlacer.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/realm/Realm.h"
#include "game/core/sound/SoundManager.h"

namespace com::brenk::merge_game {

REGISTER(Cell)

// --- Loading ---

// An item that covers the cell already, or is on its way to it, stays; the cell's own state is loaded all the same.
void Cell::LoadData(bool) {
    ActiveSpriteRender(true);
    config = Realm::Here().GetCellData(MyArea().AreaId(), cellId);
    const bool isNew = !config;
    if (isNew) CreateDefaultConfig();
    // The blocked state is settled before the item loads. SetBlockCell does it again below and
    // hands it on to the group cells, even when canBlockCell is false.
    if (canBlockCell) SetIsBlock(IsLocked() || !MyArea().IsAreaUnlock());
    if (!HasItem() && !awaited) isNew ? LoadDefaultData() : LoadStoredItem();
    SetBlockCell();
    SaveData();
}

void Cell::CreateDefaultConfig() {
    config = std::make_shared<CellConfig>();
    config->isCellLock = canBlockCell;
}

void Cell::LoadStoredItem() {
    if (!config->itemData) return;
    // A copy, because SaveData and DeleteData overwrite itemData in the shared record.
    const FieldMap saved = *config->itemData;
    const int id = saved.Get("ItemID").Int(), level = saved.Get("Level").Int();
    const bool isPlaced = std::ranges::any_of(ItemPlacer::All(), [id](auto* placer) { return placer->Places(id); });
    // An item that a placer handles isn't kept in `awaited`, so the save that ends LoadData takes
    // it out of this cell's record.
    if (isPlaced || BelongsToOtherGame(id, level)) return;
    if (!CreateObject(id, level, saved)) awaited = saved;  // a newer game may have saved it
}

void Cell::LoadDefaultData() { CreateDefaultItem(makeItemReady); }

// --- Saving ---

void Cell::SaveData() {
    if (!config) return;
    // An item that hasn't come is written back just as it was read. One that lies here takes its
    // place in the record, or leaves it empty if cells can't save it.
    config->itemData = awaited;
    if (item) config->itemData = item->CanCellSaveData() ? std::optional(item->GetSaveData()) : std::nullopt;
    Realm::Here().SaveCellData(MyArea().AreaId(), cellId, config);
}

void Cell::DeleteData() {
    if (!config) return;
    // Only the item leaves the record; isCellLock stays as it was.
    config->itemData.reset();
    Realm::Here().SaveCellData(MyArea().AreaId(), cellId, config);
}

// --- Blocked and freed ---

void Cell::SetBlockCell() {
    SetIsBlock(config && (IsLocked() || !MyArea().IsAreaUnlock()));
    for (auto& cell : groupCells)
        if (cell) cell->SetIsBlock(IsBlock());
}

void Cell::SetCellGraphics() {
    if (!spriteRenderer) return;
    const ResourceManager& catalogue = *ResourceManager::Instance;
    // Has to be kept before the gray tile replaces the picture, or a freed cell couldn't get its
    // own back.
    if (!defaultSprite) defaultSprite = spriteRenderer->picture;
    // A cell under a TmpLock already looks awake, unless canShowItem is set.
    const bool isAsleep = IsBlock() && (!TmpLock || canShowItem);
    spriteRenderer->picture = isAsleep ? catalogue.GrayTile() : defaultSprite;
    if (item)
        item->SetMaterial(isAsleep ? catalogue.SleepingMaterial() : catalogue.SpriteDefaultMaterial(),
                          SortingLayer::ItemLayer);
}

// A blocker's end frees the cells around it before it goes.
void Cell::RemoveItem(BaseCell* putCell, float animationDelay) {
    if (!item) return;
    if (!item->CanMoveItem()) BroadcastCellMessageForUnlock();
    BaseCell::RemoveItem(putCell, animationDelay);
}

void Cell::BroadcastCellMessageForUnlock() {
    for (size_t i = 0; i < nearByCell.size(); ++i)
        if (nearByCell[i]) nearByCell[i]->HealCell();
}

// The freeing goes on from cell to cell, but not past one with another blocker on it.
void Cell::HealCell() {
    if (!IsBlock() || !MyArea().IsAreaUnlock() || !config) return;
    // This and the check for IsBlock end the spreading: a neighbour that calls back finds the cell
    // free, or its lock cleared under the TmpLock.
    if (TmpLock && !config->isCellLock) return;  // healed already, but it doesn't show yet
    config->isCellLock = false;
    UnlockCell();
    if (!item || item->CanMoveItem()) BroadcastCellMessageForUnlock();
}

void Cell::UnlockCell() {
    if (!config) return;
    SetIsBlock(IsLocked());
    SaveData();
    AreaManager& board = *AreaManager::Instance;
    board.InvokeOnCellUnblock(MyArea().AreaId(), cellId);
    // Under a TmpLock the cell is saved as freed but still blocked, so its group and its item wait
    // for a later call.
    if (IsBlock()) return;
    for (auto& cell : groupCells)
        if (cell) cell->UnlockCell();
    if (!item) return;
    item->AddToDiscovery();
    board.OnBlockCellItemUnlock(item->MyItemID(), item->Level(), *this);
}

BaseCell* Cell::GetNearestBlockerCell() const {
    // The first in the order of nearByCell wins; no distance is measured.
    for (auto& cell : nearByCell)
        if (cell && Area::HoldsBlocker(*cell)) return cell.Get();
    return nullptr;
}

void Cell::OnCellClick() {
    if (!MyArea().IsAreaUnlock()) return BaseCell::OnCellClick();
    if (IsBlock() && !CameraMovement::Instance->LockCamera()) LockCellClick();
}

void Cell::LockCellClick() {
    BaseCell* blocker = MyArea().FindNearestBlockerCell(*this);
    if (!blocker) return;
    SoundManager::Play(SFXType::Tap);
    AreaManager::Instance->ShowPointerOnBlockerCell(*blocker);
    CameraMovement::Instance->BringIntoView(blocker->Position(), AreaManager::kToPointer);
}

}  // namespace com::brenk::merge_game
