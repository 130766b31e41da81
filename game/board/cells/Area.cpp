#include "game/board/cells/Area.h"

#include "game/board/cells/AreaManager.h"
#include "game/board/cells/Cell.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/items/BaseItem.h"
#include "game/board/unlock/GemAreaUnlocker.h"
#include "game/core/realm/Realm.h"

namespace com::brenk::merge_game {

REGISTER(Area)

// --- Laying out the cells ---

void CellSign::ReadFrom(const Json& from) {
    const Json::List words = from.IsText() ? Json::List{from} : from.AsList();
    int* next = &chain;
    for (const Json& word : words) {
        if (word.IsMap())
            fields = word;
        else if (word.Text() == "locked")
            isLocked = true;
        else
            FromJson(word, *std::exchange(next, &level));
    }
}

void CellSign::WriteTo(JsonWriter& to) const { to.Null(); }

void Area::OnCreated() {
    if (!areaUnlocker) areaUnlocker = std::make_shared<GemAreaUnlocker>();
    LayOutCells();
}

// A column is a step to the right, a row a step nearer to the player.
void Area::LayOutCells() {
    for (size_t row = 0; row < rows.size(); ++row) {
        for (size_t column = 0; column < rows[row].size(); ++column) {
            const char sign = rows[row][column];
            if (sign == ' ') continue;
            GameObject& made = cellTemplate.Copy(&object, {float(column), 0, -float(row)});
            auto* cell = made.Get<BaseCell>();
            if (!cell) cell = &made.Add<Cell>();              // its template can't be read
            cell->cellId = int(row) * 100 + int(column) + 1;  // saved games know it by that
            cell->myArea = this;
            cells.push_back(cell);
            if (sign == '.') continue;

            const CellSign* meant = signs.Find(std::string(1, sign));
            if (!meant) {
                LogError(Text("area ", areaId, ": no sign tells what '", sign, "' is"));
                continue;
            }
            auto* ownCell = dynamic_cast<Cell*>(cell);
            if (ownCell && meant->isLocked) ownCell->canBlockCell = true;
            if (meant->fields.IsMap()) ReadRecord(meant->fields, cell, cell->Class().fields);
            if (meant->chain == ItemIDConstant::None) continue;
            cell->defaultData = {meant->chain, meant->level};
            if (ownCell) ownCell->makeItemReady = true;  // houses stand there built
        }
    }
}

bool Area::BringsItem(int itemId) const {
    return itemId != ItemIDConstant::None &&
           std::ranges::any_of(signs, [&](auto& sign) { return sign.second.chain == itemId; });
}

vec3 Area::Position() const {
    vec3 sum(0);
    for (auto& cell : cells) sum += cell->Position();
    return cells.empty() ? object.Position() : sum / float(cells.size());
}

// --- From the start to the end ---

void Area::OnStarted() {
    if (!areaUnlocker->IsInitDone) areaUnlocker->Init(*this);
}

void Area::OnDestroyed() { areaUnlocker->OnDestroyed(); }

void Area::LoadLock() {
    if (!areaUnlocker->IsInitDone) areaUnlocker->Init(*this);
    isAreaUnlock = areaUnlocker->IsAreaUnlock();
    if (isAreaUnlock || !isUnlocked) return;
    isAreaUnlock = true;
    if (Realm::Here().Island() == GameType::MainGame) Realm::Here().AddToUnlockArea(areaId);
}

void Area::LoadData() {
    std::vector<int> cellIds;  // an older game may have numbered the cells otherwise
    for (auto& cell : cells) cellIds.push_back(cell->CellId());
    Realm::Here().Board().RenumberCells(areaId, cellIds);
    areaUnlocker->OnAreaLoad(isUnlocked);
}

std::vector<int> Area::LostCells() const {
    std::vector<int> lost;
    const auto* saved = Realm::Here().Board().cellData.Find(areaId);
    if (!isAreaUnlock || cells.empty() || !saved) return lost;
    const auto idOf = [](auto& cell) { return cell->CellId(); };
    const int lastRow = cells.back()->CellId() / 100;
    for (const auto& [cellId, cell] : *saved) {
        if (!cell || cell->isCellLock || !cell->itemData || cellId / 100 > lastRow) continue;
        if (!std::ranges::binary_search(cells, cellId, {}, idOf)) lost.push_back(cellId);
    }
    return lost;
}

void Area::BringFromLostCells() {
    for (const int cellId : LostCells()) {
        const vec3 place(cellId % 100 - 1, 0, -(cellId / 100));
        BaseCell* home = FindEmptyCellInPerticlerArea(object.Position() + place);
        if (!home) return;
        const std::shared_ptr<CellConfig> lost = *Realm::Here().Board().cellData.Find(areaId)->Find(cellId);
        Realm::Here().SaveCellData(home->MyArea().AreaId(), home->CellId(), std::make_shared<CellConfig>(*lost));
        lost->itemData.reset();
        Realm::Here().SaveCellData(areaId, cellId, lost);
        home->LoadData(false);
    }
}

// --- The index of its items ---

void Area::AddInSortedCell(int itemId, int level, BaseCell& cell) {
    AddOnce(itemsSortedCells[itemId][level], Ref(cell));
}

void Area::RemoveFormSortedCell(BaseCell& cell) {
    for (auto& [itemId, levels] : itemsSortedCells)
        for (auto& [level, list] : levels) std::erase(list, Ref(cell));
}

const std::vector<Ref<BaseCell>>& Area::GetSameTypeItemCell(int itemId, int level) const {
    static const std::vector<Ref<BaseCell>> kNone;
    const auto* levels = itemsSortedCells.Find(itemId);
    const auto* list = levels ? levels->Find(level) : nullptr;
    return list ? *list : kNone;
}

std::vector<BaseCell*> Area::GetSameTypeItemCell(int itemId) const {
    std::vector<BaseCell*> found;
    if (const auto* levels = itemsSortedCells.Find(itemId))
        for (auto& [level, list] : *levels)
            for (auto& cell : list) found.push_back(cell.Get());
    return found;
}

std::vector<BaseCell*> Area::GetItemContainCell() const {
    std::vector<BaseCell*> found;
    for (auto& [itemId, levels] : itemsSortedCells)
        for (auto& [level, list] : levels)
            for (auto& cell : list) found.push_back(cell.Get());
    return found;
}

std::vector<BaseItem*> Area::GetAllItems() const {
    std::vector<BaseItem*> found;
    for (auto& cell : cells)
        if (BaseItem* item = cell->Item(); item && &item->MyCell() == cell.Get()) found.push_back(item);
    return found;
}

// --- Free cells ---

BaseCell* Area::FindEmptyCell() const {
    for (auto& cell : cells)
        if (cell->IsFree()) return cell.Get();
    return nullptr;
}

BaseCell* Area::FindNearEmptyCellWithSameItem(int itemId, int itemLevel) const {
    const auto beside = [&](const Area& area) -> BaseCell* {
        for (auto& cell : area.GetSameTypeItemCell(itemId, itemLevel))
            if (BaseCell* found = cell->GetNearEmptyCell()) return found;
        return nullptr;
    };
    if (BaseCell* found = beside(*this)) return found;
    for (auto& area : nearByArea)
        if (BaseCell* found = beside(*area)) return found;
    return nullptr;
}

BaseCell* Area::FindNearByEmptyCell(vec3 pos, const BaseCell* except) const {
    const auto isGood = [&](const BaseCell& cell) { return &cell != except && cell.InvitesItem(); };
    if (BaseCell* found = NearestTo(pos, cells, isGood)) return found;
    std::vector<Ref<BaseCell>> around;
    for (auto& area : nearByArea)
        if (area->IsAreaUnlock()) Append(around, area->cells);
    return NearestTo(pos, around, isGood);
}

BaseCell* Area::FindEmptyCell(const BaseCell& cell, int itemID, int level) const {
    return FindEmptyCell(cell.Position(), itemID, level);
}

// Beside its like if there is any, else as near as possible.
BaseCell* Area::FindEmptyCell(vec3 position, int itemID, int level) const {
    if (BaseCell* found = FindNearEmptyCellWithSameItem(itemID, level)) return found;
    return FindEmptyCellInPerticlerArea(position);
}

BaseCell* Area::FindEmptyCellInPerticlerArea(vec3 position) const {
    if (BaseCell* found = FindNearByEmptyCell(position)) return found;
    return AreaManager::Instance->FindEmptyCell(*this);
}

BaseCell* Area::FindNearestEmpty(const BaseCell& cell) const {
    if (BaseCell* found = cell.GetNearEmptyCell()) return found;
    const auto isGood = [&](const BaseCell& other) { return &other != &cell && other.InvitesItem(); };
    if (BaseCell* found = NearestTo(cell.Position(), cells, isGood)) return found;
    return AreaManager::Instance->FindEmptyCell(cell.MyArea());
}

// --- The group of a merge, ring by ring ---

std::vector<Ref<BaseCell>> Area::FindNeighborsWithSameItem(const BaseCell* pickCell, BaseCell& putCell) const {
    std::vector<Ref<BaseCell>> group{putCell};
    for (size_t i = 0; i < group.size(); ++i) {
        for (BaseCell* cell : group[i]->GetNeighborCell()) {
            if (Contains(group, Ref(cell)) || cell->IsBlock()) continue;
            if (!BaseItem::IsMyTypeAndLevel(*cell->Item(), *putCell.Item()) || cell == pickCell) continue;
            if (cell->Item()->CanMergeItem()) group.push_back(cell);
        }
    }
    return group;
}

// --- Blockers ---

bool Area::HoldsBlocker(const BaseCell& cell) {
    return cell.HasItem() && !cell.IsBlock() && !cell.Item()->CanMoveItem();
}

BaseCell* Area::FindNearestBlockerCell(const BaseCell& cell) const {
    if (BaseCell* found = cell.GetNearestBlockerCell()) return found;
    const auto isGood = [&](const BaseCell& other) { return &other != &cell && HoldsBlocker(other); };
    if (BaseCell* found = NearestTo(cell.Position(), cells, isGood)) return found;
    return AreaManager::Instance->FindBlockerCell(cell.MyArea());
}

BaseCell* Area::FindBlockerCell() const {
    for (auto& cell : cells)
        if (HoldsBlocker(*cell)) return cell.Get();
    return nullptr;
}

// --- Temporary locks and healing ---

void Area::LockCellsTmp() {
    if (!AreaManager::Instance->IsUNlockArea(areaId)) return;
    for (auto& cell : cells) cell->TmpLock = true;
}

void Area::UnlockTmpLockCells() {
    if (!AreaManager::Instance->IsUNlockArea(areaId)) return;
    for (auto& cell : cells) cell->TmpLock = false;
}

void Area::UnlockSpecificCell(const std::vector<int>& cellIds) {
    for (auto& cell : cells) cell->TmpLock = !Contains(cellIds, cell->CellId());
}

std::vector<BaseCell*> Area::GetUnlockCell() const {
    std::vector<BaseCell*> found;
    for (auto& cell : cells)
        if (!cell->IsBlock()) found.push_back(cell.Get());
    return found;
}

}  // namespace com::brenk::merge_game
