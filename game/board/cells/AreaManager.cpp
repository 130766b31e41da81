/*
 * Ties the areas of a scene into one board, fills it from the saved game, and then answers where
 * things lie, where a new item can go and where the player should look. `OnCreated` collects the
 * areas; `Init` links cells and areas before it loads anything, because searches for a free place
 * walk those links. What finds a place is handed to `BaseCell::AddItem`, which makes the item and
 * raises `OnItemAdd`. The order of `areas` matters: where a search stops at the first hit, it
 * decides the answer. Pointers come from a pool and return to it by themselves.
 */
#include "game/board/cells/AreaManager.h"

#include <map>

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/ItemPlacer.h"
#include "game/board/cells/Sight.h"
#include "game/board/clouds/CloudAnimation.h"
#include "game/board/effects/VFXManager.h"
#include "game/board/info/TutorialPointer.h"
#include "game/board/items/BaseItem.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/LoadingView.h"
#include "game/core/scenes/SceneManager.h"
#include "game/core/time/CoroutineRunner.h"
#include "game/services/purchases/IAPManager.h"

namespace com::brenk::merge_game {

REGISTER(AreaManager)
REGISTER_KIND(GamePlayItemLoader, AreaItemLoader)

// --- The start of the board ---

void AreaManager::OnCreated() {
    Manager::OnCreated();
    for (Area* area : object.GetAllBelow<Area>()) {
        const auto hasItsId = [&](const Ref<Area>& other) { return other->AreaId() == area->AreaId(); };
        // The first area found with an id keeps it. A later one with the same id stays out of
        // `areas`, so no search, load or neighbour list here knows of it.
        const auto other = std::ranges::find_if(areas, hasItsId);
        if (other == areas.end()) {
            areas.push_back(area);
            continue;
        }
        LogError(Text(area->object.name, " has the areaId of ", (*other)->object.name));
        area->object.SetActive(false);  // else the things of both would be saved in one place
    }
}

// A `GamePlaySceneInitializer` calls `Init` in its turn; in scenes without one the board starts by itself.
void AreaManager::OnStarted() {
    // `Init` appends to the neighbour lists without clearing them, so a second run would enter
    // each neighbour twice.
    if (hasLoaded || isSceneStarting()) return;
    Init();
    if (auto* loading = ResourceManager::Instance->GetLoadingView()) loading->Hide();
}

// A cell's neighbours are left, right, up and down, across areas too.
void AreaManager::FindNeighbours() {
    // Keyed by whole steps on the board, so a neighbour is a lookup at x ± 1 or z ± 1 and not a
    // comparison of distances. All cells must be in the map before the second loop starts, as a
    // neighbour may belong to an area that comes later.
    std::map<std::pair<int, int>, BaseCell*> places;
    for (auto& area : areas)
        for (auto& cell : area->cells) {
            // `emplace` keeps the cell that came first. A second one on the same place still gets
            // neighbours of its own below, but no cell gets it as a neighbour.
            const auto [place, isFree] = places.emplace(PlaceOnBoard(cell->Position()), cell.Get());
            if (!isFree)
                LogError(Text(area->object.name, " has a cell on one of ", place->second->MyArea().object.name));
        }

    for (auto& area : areas)
        for (auto& cell : area->cells) {
            const auto [x, z] = PlaceOnBoard(cell->Position());
            // The order of these steps becomes the order of `nearByCell`, and
            // `BaseCell::GetNearEmptyCell` takes the first that fits: left wins over right, then
            // up, then down.
            for (const auto& [stepX, stepZ] : {std::pair(-1, 0), {1, 0}, {0, 1}, {0, -1}}) {
                const auto found = places.find({x + stepX, z + stepZ});
                if (found == places.end()) continue;
                cell->nearByCell.push_back(found->second);
                Area& beside = found->second->MyArea();
                // Two areas usually touch along several cells, hence `AddOnce`.
                if (&beside != area.Get()) AddOnce(area->nearByArea, Ref(beside));
            }
        }
}

// Things that find no room in an area and beside it go to the other areas, the nearest first.
void AreaManager::SortAreas() {
    for (auto& area : areas) {
        for (auto& other : areas)
            if (other != area) area->nearBySortedArea.push_back(other);
        const vec3 middle = area->Position();
        // Stable, so that areas equally far away keep their board order: distances of 4, 4 and 3
        // give the third area, then the first, then the second.
        std::ranges::stable_sort(area->nearBySortedArea, [middle](auto& a, auto& b) {
            return glm::distance(middle, a->Position()) < glm::distance(middle, b->Position());
        });
    }
}

void AreaManager::Init() {
    // The order matters. Neighbours and sorted areas come first, since an item whose cell is taken
    // looks for another place while it loads. Things from lost cells move after all areas and
    // placers are done, because only then is it known which cells are really free.
    FindNeighbours();
    SortAreas();
    // Used where the fields name no loader of their own.
    if (!areaItemLoader) areaItemLoader = std::make_shared<GamePlayItemLoader>();
    areaItemLoader->LoadItems();
    for (auto& area : areas) area->BringFromLostCells();
    hasLoaded = true;
    ShowSeasonalEventAreaHealCellInfo();
    // `HasLoaded` is true at once, but the listeners hear of it a second later, so those that
    // register in between are still told.
    CoroutineRunner::instance().Wait(1, {this, &AreaManager::OnAllAreaItemLoad});
    Tell(&IAPManager::GiveWhatWasPaidFor);
}

void AreaItemLoader::LoadMapItem() { AreaManager::Instance->LoadCellData(); }

void GamePlayItemLoader::LoadItems() {
    LoadMapItem();
    for (ItemPlacer* placer : ItemPlacer::All()) placer->PlaceItems();
}

void AreaManager::LoadCellData() {
    for (auto& area : areas) area->LoadLock();
    for (auto& area : areas) area->LoadData();
    // Reset first, so that nothing of an earlier load stays where the saved text brings no value.
    lastHealCellData = {};
    FromText(PlayerPrefbsHelper::GetString(LAST_HEAL_CELL, ""), lastHealCellData);
}

// An id that no area has gives null, and callers here rely on that instead of checking ids first.
Area* AreaManager::GetArea(int areaId) const {
    for (auto& area : areas)
        if (area->AreaId() == areaId) return area.Get();
    return nullptr;
}

BaseCell* AreaManager::FindCell(int areaId, int cellId) const {
    if (const Area* area = GetArea(areaId))
        for (auto& cell : area->Cells())
            if (cell->CellId() == cellId) return cell.Get();
    return nullptr;
}

// Ids without a cell are skipped, so the result can be shorter than the lists and can't be matched
// with them by index.
std::vector<BaseCell*> AreaManager::FindCells(const OrderedMap<int, std::vector<int>>& cellsByArea) const {
    std::vector<BaseCell*> found;
    for (const auto& [areaId, cellIds] : cellsByArea)
        for (int cellId : cellIds)
            if (BaseCell* cell = FindCell(areaId, cellId)) found.push_back(cell);
    return found;
}

// --- Placing new items ---

bool AreaManager::AddItemNearbyCell(BaseCell& cell, int itemID, int level, float animationDelay, bool isMakeReadyItem,
                                    bool isRedirectCamera) {
    BaseCell* target = cell.MyArea().FindEmptyCell(cell, itemID, level);
    if (!target) return false;
    // Passing the cell's object as the origin makes the item fly out of it; without an origin it
    // would just appear at its target.
    target->AddItem(itemID, level, nullptr, &cell.object, animationDelay, isMakeReadyItem);
    if (isRedirectCamera) CameraMovement::Instance->BringIntoView(target->Position());
    return true;
}

bool AreaManager::AddItem(GameObject& from, int itemID, int level, bool isMakeReadyItem, bool isRedirectCamera) {
    // Areas that are still locked don't count. If all are, there is no area and the answer is
    // false, with nothing changed.
    Area* area = FindNearArea(from.Position());
    BaseCell* target = area ? area->FindEmptyCell(from.Position(), itemID, level) : nullptr;
    if (!target) return false;
    target->AddItem(itemID, level, nullptr, &from, 0, isMakeReadyItem);
    if (isRedirectCamera) CameraMovement::Instance->BringIntoView(target->Position());
    const auto sparkle = [target] { VFXManager::Instance->PlayPixirewardParticle(*target); };
    Delay(0.45f, {target, sparkle});
    return true;
}

bool AreaManager::AddItemNearSameItem(GameObject& from, int itemID, int level, bool isMakeReadyItem,
                                      bool isRedirectCamera) {
    // Goes through the areas in board order, not by their distance from `from`: a place near a
    // like item counts for more than a short way. The position matters only in the fallback to
    // `AddItem`.
    for (auto& area : areas) {
        BaseCell* target = area->FindNearEmptyCellWithSameItem(itemID, level);
        if (!target) continue;
        target->AddItem(itemID, level, nullptr, &from, 0, isMakeReadyItem);
        if (isRedirectCamera) CameraMovement::Instance->BringIntoView(target->Position());
        return true;
    }
    return AddItem(from, itemID, level, isMakeReadyItem, isRedirectCamera);
}

bool AreaManager::AddItemInPerticulerArea(GameObject& from, int itemID, int level, bool isMakeReadyItem, int areaId) {
    const Area* area = GetArea(areaId);
    // `from` only helps to choose the cell here. The item gets no origin and so doesn't fly from
    // there, while in the fallback it does. An unknown `areaId` takes the fallback too.
    if (BaseCell* target = area ? area->FindEmptyCellInPerticlerArea(from.Position()) : nullptr)
        target->AddItem(itemID, level, nullptr, nullptr, 0, isMakeReadyItem);
    else
        AddItemNearSameItem(from, itemID, level, isMakeReadyItem);
    return true;
}

bool AreaManager::AddItemToSpecificCell(BaseCell& baseCell, BaseCell* targetCell, int itemID, int level) {
    if (!targetCell) return false;
    // Whether the cell is free isn't asked. If another item lies there when the new one is placed,
    // `BaseCell::Place` moves the new one to the nearest empty cell.
    targetCell->AddItem(itemID, level, nullptr, &baseCell.object);
    return true;
}

BaseCell* AreaManager::FindEmptyCell(const Area& area) const {
    // Cells that invite an item, free and not covered, come first, even if they lie in another
    // area. Say `area` has one free cell behind a cover and the next area has one in plain sight:
    // the latter is taken. After that any cell that `Area::FindEmptyCell` offers will do, now with
    // `area` itself first.
    for (auto& other : area.NearBySortedArea())
        for (auto& cell : other->Cells())
            if (cell->InvitesItem()) return cell.Get();
    if (BaseCell* hidden = area.FindEmptyCell()) return hidden;
    for (auto& other : area.NearBySortedArea())
        if (BaseCell* hidden = other->FindEmptyCell()) return hidden;
    return nullptr;
}

Area* AreaManager::FindNearArea(vec3 position) const {
    // Null while no area is unlocked.
    return NearestTo(position, areas, [](const Area& area) { return area.IsAreaUnlock(); });
}

bool AreaManager::IsAnyEmptyCell() const {
    return std::ranges::any_of(areas, [](auto& area) { return area->FindEmptyCell() != nullptr; });
}

// --- Questions about the whole board ---

namespace {

template <class IsGood>
std::vector<BaseCell*> CellsWith(const std::vector<Ref<Area>>& areas, int itemId, int level, IsGood isGood) {
    // `isGood` is asked last, after `HasItem`, so it may use `cell.Item()` without a check.
    // `IsBlock` also covers temporary locks and areas that are still locked. The result follows
    // the board order, and within an area the order in which the items came.
    std::vector<BaseCell*> found;
    for (auto& area : areas)
        for (auto& cell : area->GetSameTypeItemCell(itemId, level))
            if (!cell->IsBlock() && cell->HasItem() && isGood(*cell)) found.push_back(cell.Get());
    return found;
}

}  // namespace

std::vector<BaseCell*> AreaManager::GetSameTypeAllItemCell(int itemId, int itemLevel) const {
    return CellsWith(areas, itemId, itemLevel, [](auto& cell) { return cell.Item()->IsItemReadyToGiveAnySystem(); });
}

std::vector<BaseCell*> AreaManager::GetSameTypeMergebleItemCell(int itemId, int itemLevel) const {
    return CellsWith(areas, itemId, itemLevel, [](auto& cell) { return cell.Item()->CanMergeItem(); });
}

std::vector<BaseCell*> AreaManager::FindItemCell(int itemId, int itemLevel) const {
    // Asks nothing about the item's own state, so items that aren't ready or can't be merged are
    // found as well.
    return CellsWith(areas, itemId, itemLevel, [](auto& cell) { return cell.MyArea().IsAreaUnlock(); });
}

std::vector<BaseCell*> AreaManager::GetItemsWithItemId(int itemId, bool onlyMergeableItem) const {
    std::vector<BaseCell*> found;
    for (auto& area : areas)
        for (BaseCell* cell : area->GetSameTypeItemCell(itemId))
            if (cell->HasItem() && (onlyMergeableItem ? cell->Item()->CanMergeItem() : !cell->IsBlock()))
                found.push_back(cell);
    return found;
}

BaseCell* AreaManager::FindMergeableItem() const {
    // A copy is shuffled, since the order of `areas` itself has to stay. Chance picks between
    // areas, not items: within one, the first cell that fits wins, so an area with one such item
    // is as likely as an area with nine.
    auto shuffled = areas;
    Random::Shuffle(shuffled);
    for (auto& area : shuffled)
        for (BaseCell* cell : area->GetItemContainCell())
            if (!cell->IsBlock() && cell->HasItem() && cell->Item()->CanMergeItem()) return cell;
    return nullptr;
}

bool AreaManager::HasThreeAlike() const {
    // Counts by chain and level, and stops at the first count of three. Items (5,1), (5,2), (5,1),
    // (5,1) count 1, 1, 2, 3, so the fourth gives true; two of each kind never do.
    std::map<std::pair<int, int>, int> alike;
    return std::ranges::any_of(GetUnlockCell(), [&](const BaseCell* cell) {
        const BaseItem* item = cell->Item();
        return item && item->CanMergeItem() && item->CanMoveItem() && ++alike[{item->MyItemID(), item->Level()}] == 3;
    });
}

bool AreaManager::IsCastlePutItemTypeItemIsReady(int itemId, int itemLevel) const {
    return !CellsWith(areas, itemId, itemLevel, [](auto& cell) { return cell.Item()->IsReadyToPutInCastle(); }).empty();
}

std::vector<BaseItem*> AreaManager::GetAllItems() const {
    std::vector<BaseItem*> all;
    for (auto& area : areas) Append(all, area->GetAllItems());
    return all;
}

Area* AreaManager::GetLastUnlokedArea() const {
    // Gives the first such area in board order, not the one that was unlocked most recently.
    for (auto& area : areas)
        if (area->IsAreaUnlockButNotOpen()) return area.Get();
    return nullptr;
}

Area* AreaManager::GetNextLockArea() const {
    for (auto& area : areas)
        if (!area->IsAreaUnlock()) return area.Get();
    return nullptr;
}

bool AreaManager::IsUNlockArea(int areaId) const {
    const Area* area = GetArea(areaId);
    // An unknown id counts as locked. `LockCellTemp` depends on this when it uses `GetArea`
    // without a check.
    return area && area->IsAreaUnlock();
}

// --- Blocked cells ---

BaseCell* AreaManager::FindBlockerCell(const Area& area) const {
    // `area` itself isn't searched, as its own list leaves it out; the caller has to ask it
    // separately.
    for (auto& other : area.NearBySortedArea())
        if (BaseCell* found = other->FindBlockerCell()) return found;
    return nullptr;
}

BaseCell* AreaManager::GetUnHealCell() const {
    for (auto& area : areas)
        if (area->IsAreaUnlock())
            if (BaseCell* found = area->GetUnHealCell()) return found;
    return nullptr;
}

std::vector<BaseCell*> AreaManager::GetUnlockCell() const {
    std::vector<BaseCell*> all;
    for (auto& area : areas)
        if (area->IsAreaUnlock()) Append(all, area->GetUnlockCell());
    return all;
}

void AreaManager::LockCellTemp(int areaId, const std::vector<int>& cellIds) {
    if (IsUNlockArea(areaId)) GetArea(areaId)->UnlockSpecificCell(cellIds);
}

void AreaManager::UnlockTmpLockCell(int areaId) {
    // The named area is freed even if it is still locked, and with it all unlocked ones, whichever
    // of them held the temporary locks.
    for (auto& area : areas)
        if (area->AreaId() == areaId || area->IsAreaUnlock()) area->UnlockTmpLockCells();
}

void AreaManager::ConvertAllItemToCoin(int itemID) {
    // The loop runs over a list of its own. Converting takes items out of the areas' indexes,
    // which would break a loop that ran over those directly.
    for (BaseCell* cell : GetItemsWithItemId(itemID, true)) {
        // The level has to be read before the conversion, which removes the item.
        const RewardConfig coin = PieceOrCoin(ItemIDConstant::None, cell->Item()->Level());
        cell->ConvertItemToCoin(coin.itemID, coin.level);
    }
}

void AreaManager::ConvertDraconiteToDroplet(int itemID) {
    // Unlike the coins, the droplet doesn't depend on the level of the item it replaces.
    for (BaseCell* cell : GetItemsWithItemId(itemID, true)) cell->ConvertItemToCoin(ItemIDConstant::Droplet, 0);
}

void AreaManager::ShowAreaRemovePopup(int areaId) {
    if (Area* area = GetArea(areaId)) area->ShowRemoveCloudPopup();
}

// --- Pointers ---

static constexpr float kPointed = 3;  // seconds, enough for the view to get there and the player to look

// A pointer from the pool that goes back to it when it has hidden again.
TutorialPointer* AreaManager::PointAt(vec3 position, vec3 offset, float rotation, Callback onHidden) {
    // Without a prefab there is no pointer and `onHidden` is never called, so callers must not
    // wait for it unless they got a pointer.
    if (!tutorialPointerPrefab) return nullptr;
    GameObject& made = ObjectPool::Spawn(tutorialPointerPrefab, &object, position);
    auto* pointer = made.Get<TutorialPointer>();
    pointer->Show(offset, rotation);
    const auto recycle = [=] {
        ObjectPool::Recycle(pointer->object);
        onHidden();
    };
    // Three steps follow each other: after `kPointed` seconds the pointer starts to hide, when it
    // has hidden it goes back to the pool, and then `onHidden` runs. The pointer returned here
    // therefore mustn't be kept for longer, as the pool may hand it out again.
    CoroutineRunner::instance().Wait(kPointed, {pointer, [=] { pointer->Hide({pointer, recycle}); }});
    return pointer;
}

TutorialPointer* AreaManager::ShowPointerAtCell(BaseCell& cell) {
    // A cover would hide what is pointed at, so it is see-through for as long as the pointer
    // stands.
    if (BaseItem* cover = CoverOf(cell)) cover->SeeThrough(kPointed);
    const int itemId = cell.HasItem() ? cell.Item()->MyItemID() : ItemIDConstant::None;
    if (itemId == ItemIDConstant::Character) return PointAt(cell.Position(), {1.5f, 4.5f, 0}, -40);
    const float toTheRight = itemId == ItemIDConstant::DragonItem ? 1.2f : 0;  // of its cell, where a dragon stands
    return PointAt(cell.Position(), {toTheRight, 3, 0}, 0);
}

void AreaManager::ShowPush(BaseCell& cell, const BaseCell& onto) {
    constexpr int kTimes = 2;
    // Each glide takes 3 / 2 = 1.5 seconds, so two of them fill just the time until the pointer
    // hides. A change of `kTimes` keeps that sum.
    if (auto* finger = ShowPointerAtCell(cell))
        MoveTo(finger->object, onto.Position(), kPointed / kTimes).With(Ease::InOutExpo).Loop(kTimes);
}

void AreaManager::ShowPointerOnArea(Area& area) { PointAt(area.Position(), {0, 2.5f, 0}, 0); }

void AreaManager::ShowPointerOnBlockerCell(BaseCell& cell) {
    ToastMessageView::Tell(ToastMessageConstant::RemoveBlocker);
    // While the pointer stands on this cell, another tap brings only the message. The mark goes
    // when the pointer has hidden.
    if (lastSelectedBlockerCell == &cell) return;
    // Marked only if a pointer was really made: nothing else would clear the mark, and the cell
    // would get no pointer later.
    if (PointAt(cell.Position(), {0, 2.5f, 0}, 0, {this, [this] { lastSelectedBlockerCell = nullptr; }}))
        lastSelectedBlockerCell = cell;
}

void AreaManager::ShowPointerOnKey() {
    if (isShowArrowOnKey) return;
    // Stays false if nothing was found, so the next call searches again at once. After a find,
    // further calls are ignored until the two seconds are over.
    isShowArrowOnKey = Find(areaLockfindActions);
    CoroutineRunner::instance().Wait(2, {this, [this] { isShowArrowOnKey = false; }});
}

}  // namespace com::brenk::merge_game
