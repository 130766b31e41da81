/*
 * Places items that cover several cells, both when the board is loaded and when the player drops
 * them. On loading, each level of a chain is copied, looks for a place from its record, takes its
 * cells and finds new cells for the small items that it pushed out. On a drop,
 * LargeItemPlacementRule works out the target, asks CanPlaceItem, and only then lets PlaceItem
 * take the cells and save. CellsAt underlies both, turning a position into cells in the order of
 * raycastPoints, so that the first is the item's own cell.
 */
#include "game/producers/castles/LargeItem.h"

#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/merge/ItemSwitchAndMergeHelper.h"
#include "game/core/catalogue/ResourceManager.h"
#include "game/core/save/CustomVector3.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/text/ExtensionClass.h"

namespace com::brenk::merge_game {

REGISTER_KIND(LargeItemPlacementRule, BasePlacementRule)

namespace {

// Compares addresses, and &*one lets it serve both plain pointers and Refs. The entries must not
// be null; CanPlaceItem has turned away null cells before it calls this.
template <class List> bool Holds(const List& cells, const BaseCell& cell) {
    return std::ranges::any_of(cells, [&](auto& one) { return &*one == &cell; });
}

bool IsLarge(const BaseItem& item) { return dynamic_cast<const LargeItem*>(&item); }

// Small things that don't hold their ground.
bool GivesWay(const BaseItem& item) {
    const auto& fixed = ItemSwitchAndMergeHelper::Instance->ItemCanNotPlaceOn();
    const bool isFixed = Contains(fixed, item.MyItemID());
    return item.CanMoveItem() && !IsLarge(item) && !isFixed;
}

}  // namespace

// --- When the board is loaded ---

std::vector<LargeItem*> LargeItem::PlaceAll(int itemId) {
    std::vector<LargeItem*> all;
    const auto chain = ResourceManager::Instance->GetItemContainer(itemId);
    if (!chain) return all;
    for (const auto& [level, config] : chain->items) {
        // The copy stays inactive until Arrive has given it a kind, cells and a position. One that
        // finds no place, or isn't a LargeItem, is destroyed at once.
        GameObject& copy = config.baseItem.CopyInactive(&AreaManager::Instance->object);
        auto* made = copy.Get<LargeItem>();
        if (made) made->SetKind(itemId, level);
        if (made && made->Arrive())
            all.push_back(made);
        else
            copy.DestroyNow();
    }
    return all;
}

bool LargeItem::Arrive() {
    const FieldMap* kept = Keeping().get(level);
    // The pointer leads into the keeper's records, and InitItem may save over that record, as
    // DragonItem's does. The copy keeps the old values for InitItem and for the comparison of
    // places below.
    const auto saved = kept ? std::optional(*kept) : std::nullopt;
    const auto place = FindPlace(kept);
    if (!place) return false;
    const auto pushedOut = PlaceItem(*place);
    object.SetParent(&MyCell().MyArea().object);
    object.SetPosition(MyCell().Position());
    object.SetActive(true);
    InitItem(MyCell(), saved ? &*saved : nullptr);
    for (auto& cell : cells) cell->SetCellGraphics();
    // The item must hold all its cells by now, or a pushed-out item could be given one of them.
    GiveOtherPlaces(pushedOut);
    // Saves only if the item came to stand elsewhere than its record says, which includes a record
    // without a position. An item with no record isn't saved here.
    if (saved && place != PlaceIn(&*saved)) SaveItem();
    return true;
}

std::optional<vec3> LargeItem::PlaceIn(const FieldMap* saved) {
    const auto names = Keeping();
    // The present name is tried first, so it wins if a record holds both. A missing older name is
    // skipped.
    for (const char* name : {names.position, names.olderPosition})
        if (saved && name && saved->Has(name)) return vec3(ExtensionClass::GetConverted<CustomVector3>(saved, name));
    return {};
}

// Where the item stood, or where it began: land that still sleeps takes it as well. When something large has come there
// meanwhile, the nearest place that has room.
std::optional<vec3> LargeItem::FindPlace(const FieldMap* saved) {
    const AreaManager& board = *AreaManager::Instance;
    const BaseCell* first = board.FindCell(areaId, cellId);
    if (!first) return {};
    const vec3 home = first->Position();
    const vec3 last = PlaceIn(saved).value_or(home);
    // The three tries differ in strictness. The last place must pass CanPlaceItem in full, home
    // need only be free of large items, and the search over all areas is strict again and measures
    // from home, not from the last place.
    if (CanPlaceItem(last)) return last;
    if (IsFreeOfLargeItems(home)) return home;

    std::vector<Ref<BaseCell>> all;
    for (auto& area : board.GetAreas()) Append(all, area->Cells());
    const auto* nearest = NearestTo(home, all, [this](const BaseCell& cell) { return CanPlaceItem(cell.Position()); });
    return nearest ? std::optional(nearest->Position()) : std::nullopt;
}

// Items that find no cell float over the board.
void LargeItem::GiveOtherPlaces(const std::vector<Ref<BaseItem>>& pushedOut) const {
    Rewards homeless;
    for (auto& item : pushedOut) {
        if (BaseCell* place = item->MyCell().MyArea().FindNearestEmpty(item->MyCell())) {
            place->PutItem(item.Get());
            item->ResetItemPosition();
        } else {
            // A bubble keeps only the kind and level, which have to be read before the item is
            // destroyed. All homeless items share one bubble.
            homeless.push_back({item->MyItemID(), item->Level()});
            item->object.Destroy();
        }
    }
    if (!homeless.empty()) RewardBubbleHelper::Instance->AddNewBubble(homeless);
}

// --- Its cells ---

std::vector<BaseCell*> LargeItem::CellsAt(vec3 at) const {
    static const std::vector<vec3> kOwn{vec3(0)};  // it covers that one at least
    std::vector<BaseCell*> found;
    // Each ray starts one unit above a point and goes straight down. For a place at (2, 0, 3) and
    // a point (1, 0, 0) it starts at (3, 1, 3). A point with no cell below leaves a null in the
    // list, which callers must check for.
    for (const vec3 point : raycastPoints.empty() ? kOwn : raycastPoints)
        found.push_back(Picking::Nearest({at + point + vec3(0, 1, 0), {0, -1, 0}}, "Cell").Get<BaseCell>());
    return found;
}

bool LargeItem::IsFreeOfLargeItems(vec3 at) const {
    const auto there = CellsAt(at);
    return std::ranges::all_of(
        there, [](const BaseCell* cell) { return cell && !(cell->HasItem() && IsLarge(*cell->Item())); });
}

bool LargeItem::CanPlaceItem(vec3 at) const {
    const auto wanted = CellsAt(at);
    int inTheWay = 0;
    for (const BaseCell* cell : wanted) {
        if (!cell || cell->IsBlock()) return false;
        // Its own cells don't stand in its way, so it can move to a place that overlaps the
        // present one.
        if (cell->IsFree() || cell->Item() == this) continue;
        if (!cell->HasItem() || !GivesWay(*cell->Item())) return false;
        ++inTheWay;
    }
    if (inTheWay == 0) return true;

    // Each item pushed out needs a free cell outside the new place, and cells that the large item
    // leaves count as free. On a full board, an item on A and B can move to B and C: one small
    // item on C is in the way, A is left, and 1 - 1 = 0, so it fits.
    const auto staysFree = [&](auto& cell) {
        const bool isLeft = cell->Item() == this && !cell->IsBlock();
        return (cell->IsFree() || isLeft) && !Holds(wanted, *cell);
    };
    for (auto& area : AreaManager::Instance->GetAreas())
        inTheWay -= int(std::ranges::count_if(area->Cells(), staysFree));
    return inTheWay <= 0;
}

std::vector<Ref<BaseItem>> LargeItem::PlaceItem(vec3 at) {
    // The old cells are let go first; otherwise, where the two places overlap, the item would list
    // itself among those pushed out. Nothing is checked here, so the caller must know that all
    // cells exist, and it must look after the items returned.
    for (auto& cell : cells) cell->PutItem(nullptr);
    cells.clear();
    std::vector<Ref<BaseItem>> pushedOut;
    for (BaseCell* cell : CellsAt(at)) {
        if (cell->HasItem()) pushedOut.push_back(cell->Item());
        cell->PutItem(nullptr);
        cell->SetItem(this, cells.empty());
        cell->SaveData();
        cells.push_back(cell);
    }
    SetMyCell(*cells.front());
    return pushedOut;
}

bool LargeItem::IsMyCell(const BaseCell& cell) const { return Holds(cells, cell); }

bool LargeItem::IsAnyCellBlocked() const {
    return std::ranges::any_of(cells, [](auto& cell) { return cell->IsBlock(); });
}

// A large item wakes with the last of its cells.
void LargeItem::SetMaterial(const std::shared_ptr<Material>&, SortingLayer layer) {
    const auto& catalogue = *ResourceManager::Instance;
    // The given material is passed over, since the item's look depends on all its cells and not on
    // one.
    GivingItem::SetMaterial(IsAnyCellBlocked() ? catalogue.SleepingMaterial() : catalogue.SpriteDefaultMaterial(),
                            layer);
}

// --- What is remembered ---

void LargeItem::Remember(Memory memory) {
    GivingItem::Remember(memory);
    // Only written, never read back here: by the time the item is initialised, FindPlace has
    // already used the position.
    memory.WriteOnly(Keeping().position, ToJson(CustomVector3(MyCell().Position())));
}

FieldMap LargeItem::GetData() {
    FieldMap data;
    // Runs the same virtual Remember that subclasses extend, so their fields are saved without a
    // second list of names.
    Remember(Memory::WriteTo(data));
    return data;
}

void LargeItem::SaveItem() { Keeping().save(level, GetData()); }

// --- Dropped somewhere else ---

// A large item is put down by the same one of its cells by which it was picked up.
static vec3 PlaceFor(const LargeItem& item, const BaseCell& pickCell, const BaseCell* dropCell) {
    // With its own cell at (2, 0, 2), an item held by the cell at (3, 0, 2) has a grip of (1, 0,
    // 0); dropped on (7, 0, 5) it goes to (6, 0, 5). Without a cell below, its present position is
    // tried.
    const vec3 grip = pickCell.Position() - item.MyCell().Position();
    return dropCell ? dropCell->Position() - grip : item.object.Position();
}

// While one of its cells sleeps, it stays.
bool LargeItemPlacementRule::Takes(const BaseCell& pickCell, const BaseCell* dropCell) const {
    const auto& item = dynamic_cast<const LargeItem&>(*pickCell.Item());
    return !item.IsAnyCellBlocked() && item.CanPlaceItem(PlaceFor(item, pickCell, dropCell));
}

std::vector<Ref<BaseItem>> LargeItemPlacementRule::PlaceItem(BaseCell& pickCell, BaseCell* dropCell) {
    auto& item = dynamic_cast<LargeItem&>(*pickCell.Item());
    std::vector<Ref<BaseItem>> pushedOut;
    // Asked before anything moves, because the grip is measured from the item's own cell, which
    // PlaceItem changes. A refused item pushes nobody out, and in both cases ResetItemPosition
    // below brings it to its cell.
    const bool hasPlace = Takes(pickCell, dropCell);
    SoundManager::Play(hasPlace ? SFXType::ObjectSnap : SFXType::Refused);
    if (hasPlace) {
        pushedOut = item.PlaceItem(PlaceFor(item, pickCell, dropCell));
        item.SaveItem();
    }
    item.ResetItemPosition();
    return pushedOut;
}

}  // namespace com::brenk::merge_game
