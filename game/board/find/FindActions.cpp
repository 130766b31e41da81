#include <map>

#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/cells/Sight.h"
#include "game/board/find/FindAction.h"
#include "game/board/info/PendingRewardView.h"
#include "game/board/input/InputManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/rewards/RewardRecords.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

bool Find(const FindActions& actions) {
    return std::ranges::any_of(actions, [](auto& action) {
        if (!action || !action->FindTask()) return false;
        if (!action->why.empty()) ToastMessageView::Tell(action->why);
        return true;
    });
}

void ShowWay(const FindActions& actions) {
    if (!Find(actions)) ToastMessageView::Tell("Nothing on the island gives that yet");
}

namespace {

using Cells = std::vector<BaseCell*>;

// From afar the view comes nearer, so that one sees what the finger points at, and the finger itself.
void LookAt(vec3 place) {
    CameraMovement& view = *CameraMovement::Instance;
    if (BaseItemPopup::LeavesRoom() || view.LockCamera()) return view.BringIntoView(place, AreaManager::kToPointer);
    view.SetCameraPosition(place);
    view.SetMinZoom();
}

template <class Place, class Result> bool PointAt(Place* place, Result (AreaManager::*show)(Place&)) {
    if (!place) return false;
    InputManager::Instance->HideLastOpenView(false);
    (*AreaManager::Instance.*show)(*place);
    LookAt(place->Position());
    return true;
}
bool PointAt(Area* area) { return PointAt(area, &AreaManager::ShowPointerOnArea); }

bool IsSeen(const BaseCell* cell) { return !CoverOf(*cell); }

bool IsInView(const BaseCell* cell) { return CameraMovement::Instance->Shows(cell->Position()); }

bool HasGift(const BaseCell* cell) {
    const auto* gift = cell->HasItem() ? cell->Item()->object.GetBelow<PendingRewardView>() : nullptr;
    return gift && gift->IsActive();
}

// More than a seed, which gives nothing yet.
bool IsGrown(const BaseCell* cell) { return cell->HasItem() && cell->Item()->Level() > 0; }

bool IsReady(const BaseCell* cell) { return cell->HasItem() && cell->Item()->IsItemReadyToGiveAnySystem(); }

bool IsAwake(const BaseCell* cell) { return cell->HasItem() && !cell->Item()->IsResting(); }

// Any of these cells, except those that sleep or lie under clouds. A castle that stands comes before a ruin, and a
// thirsty dragon before one that sleeps. Then comes what has something to give, as ripe crops do, what has grown, what
// nothing hides, and what is on the screen already.
BaseCell* BestOf(Cells cells) {
    std::erase_if(cells, [](const BaseCell* cell) { return cell->IsBlock(); });
    for (const auto isBetter : {IsReady, IsAwake, HasGift, IsGrown, IsSeen, IsInView})
        if (std::ranges::any_of(cells, isBetter)) std::erase_if(cells, std::not_fn(isBetter));
    return cells.empty() ? nullptr : Random::Pick(cells);
}

// Any cell of the first search that finds one.
template <class List, class Search> bool PointAtFirst(const List& wanted, Search search) {
    return std::ranges::any_of(wanted, [&](const auto& one) { return PointAt(BestOf(search(one))); });
}

}  // namespace

bool PointAt(BaseCell* cell) { return PointAt(cell, &AreaManager::ShowPointerAtCell); }

bool FindLandWith(int itemId) {
    for (auto& area : AreaManager::Instance->GetAreas())
        if (area->IsAreaUnlockButNotOpen() && area->BringsItem(itemId)) return PointAt(area.Get());
    return false;
}

namespace {

// --- On the board ---

// An item of some level.
class FindItemWithIdAndLevelQuest : public FindAction {
public:
    std::vector<ItemIdAndLevelConfig> items;
    bool FindTask() override {
        return PointAtFirst(items,
                            [](auto& item) { return AreaManager::Instance->FindItemCell(item.itemId, item.level); });
    }
    FIELDS_OF(FindAction, items)
};
REGISTER_KIND(FindItemWithIdAndLevelQuest, FindAction)

// An item of some chain.
class FindItemWithSpecificType : public FindAction {
public:
    std::vector<int> itemIds;
    int leastLevel = 0;
    bool waitsForWorker = false;  // only what is to be built, or cleared away
    bool inAnyOrder = false;      // none of the chains comes before the others
    bool FindTask() override {
        const auto search = [this](int id) {
            Cells found = AreaManager::Instance->GetItemsWithItemId(id, false);
            std::erase_if(found, [this](const BaseCell* cell) {
                const BaseItem& item = *cell->Item();
                return item.Level() < leastLevel || (waitsForWorker && !item.WaitsForWorker());
            });
            return found;
        };
        if (!inAnyOrder) return PointAtFirst(itemIds, search);
        Cells all;
        for (int id : itemIds) Append(all, search(id));
        return PointAt(BestOf(all));
    }
    FIELDS_OF(FindAction, itemIds, leastLevel, waitsForWorker, inAnyOrder)
};
REGISTER_KIND(FindItemWithSpecificType, FindAction)

// From close up.
bool AreSeenTogether(const BaseCell& one, const BaseCell& other) {
    std::vector<vec3> places{one.Position(), other.Position()};
    CameraMovement::Instance->MiddleOf(places);
    return places.size() == 2;
}

// So many of these cells that can be merged. Where one push is enough, only two: what to push, and onto what.
Cells FindMerge(const Cells& cells, size_t count) {
    Cells pushed, apart;
    std::map<BaseCell*, BaseCell*> onto;
    for (BaseCell* cell : cells) {
        const BaseItem& item = *cell->Item();
        Cells alike = AreaManager::Instance->GetSameTypeMergebleItemCell(item.MyItemID(), item.Level());
        std::erase_if(alike, [&](BaseCell* other) { return !Contains(cells, other); });
        if (alike.size() < count || !Contains(alike, cell) || !item.CanMoveItem()) continue;
        const auto isEnough = [&](BaseCell* other) {
            return other != cell && AreSeenTogether(*cell, *other) &&
                   other->MyArea().FindNeighborsWithSameItem(cell, *other).size() + 1 >= count;
        };
        // The nearest first: to look for a whole group takes long where many lie together.
        std::ranges::stable_sort(
            alike, {}, [&](const BaseCell* other) { return glm::distance(cell->Position(), other->Position()); });
        if (const auto near = std::ranges::find_if(alike, isEnough); near != alike.end())
            onto[cell] = *near, pushed.push_back(cell);
        else if (apart.empty())
            apart = alike;
    }
    if (BaseCell* best = BestOf(pushed)) return {best, onto[best]};
    return apart;
}

// The view goes where most of these cells lie together, unless one sees all of those already.
void LookAtMost(Cells cells) {
    CameraMovement& view = *CameraMovement::Instance;
    const auto company = [&](const BaseCell* cell) {
        return std::ranges::count_if(cells, [&](const BaseCell* other) { return AreSeenTogether(*cell, *other); });
    };
    std::ranges::iter_swap(cells.begin(), std::ranges::max_element(cells, {}, company));
    std::vector<vec3> places;
    for (const BaseCell* cell : cells) places.push_back(cell->Position());
    const vec3 middle = view.MiddleOf(places);
    const auto isSeen = [&](vec3 place) { return view.Shows(place) && view.Shows(place + AreaManager::kToPointer); };
    if (!std::ranges::all_of(places, isSeen)) view.SetCameraPosition(middle);
    LookAt(middle);
}

// The finger glides where one push is enough. Else there is one over each thing.
bool PointAtMerge(const Cells& cells, int count) {
    const Cells found = FindMerge(cells, size_t(count));
    if (found.empty()) return false;
    InputManager::Instance->HideLastOpenView(false);
    if (found.size() == 2)
        AreaManager::Instance->ShowPush(*found[0], *found[1]);
    else
        for (BaseCell* cell : found) AreaManager::Instance->ShowPointerAtCell(*cell);
    LookAtMost(found);
    return true;
}

Cells Mergeable(int itemId) { return AreaManager::Instance->GetItemsWithItemId(itemId, true); }

Cells AllThings() {
    Cells cells = AreaManager::Instance->GetUnlockCell();
    std::erase_if(cells, [](const BaseCell* cell) { return !cell->HasItem(); });
    return cells;
}

// As many alike as one merge needs, of some chain, or of any if none is named.
class FindAlike : public FindAction {
public:
    std::vector<int> itemIds;
    int count = 3;
    bool FindTask() override {
        if (itemIds.empty()) return PointAtMerge(AllThings(), count);
        return std::ranges::any_of(itemIds, [this](int id) { return PointAtMerge(Mergeable(id), count); });
    }
    FIELDS_OF(FindAction, itemIds, count)
};
REGISTER_KIND(FindAlike, FindAction)

// An item of some chain that can be merged, with its like if there are enough.
class FindSpecificItemTypeQuest : public FindAlike {
public:
    bool FindTask() override { return !itemIds.empty() && (FindAlike::FindTask() || PointAtFirst(itemIds, Mergeable)); }
    FIELDS_OF(FindAlike)
};
REGISTER_KIND(FindSpecificItemTypeQuest, FindAction)

// The same of any chain.
class FindMergeableItem : public FindAlike {
public:
    bool FindTask() override { return FindAlike::FindTask() || PointAt(AreaManager::Instance->FindMergeableItem()); }
    FIELDS_OF(FindAlike)
};
REGISTER_KIND(FindMergeableItem, FindAction)

// What leads to an item of some level.
class FindWay : public FindAction {
public:
    int itemId = -1;
    int level = 0;
    bool FindTask() override { return FindWayTo(itemId, level); }
    FIELDS_OF(FindAction, itemId, level)
};
REGISTER_KIND(FindWay, FindAction)

// Land that sleeps.
class FindUnHealCell : public FindAction {
public:
    bool FindTask() override { return PointAt(AreaManager::Instance->GetUnHealCell()); }
    FIELDS_OF(FindAction)
};
REGISTER_KIND(FindUnHealCell, FindAction)

// The land that opens next.
class FindLockAreaQuest : public FindAction {
public:
    bool FindTask() override { return PointAt(AreaManager::Instance->GetNextLockArea()); }
    FIELDS_OF(FindAction)
};
REGISTER_KIND(FindLockAreaQuest, FindAction)

// Land where something of these chains lies, and that only waits for its keys.
class FindLand : public FindAction {
public:
    std::vector<int> itemIds;
    bool FindTask() override { return std::ranges::any_of(itemIds, FindLandWith); }
    FIELDS_OF(FindAction, itemIds)
};
REGISTER_KIND(FindLand, FindAction)

// Land that only waits for a tap on its button.
class FindLandToOpen : public FindAction {
public:
    bool FindTask() override {
        for (auto& area : AreaManager::Instance->GetAreas())
            if (const auto* button = area->GetRemovePopTransform(); button && button->IsActive())
                return PointAt(area.Get());
        return false;
    }
    FIELDS_OF(FindAction)
};
REGISTER_KIND(FindLandToOpen, FindAction)

// --- On the screen ---

// Another window, in place of the one that is open.
class OpenView : public FindAction {
public:
    const ComponentClass* viewType = nullptr;
    bool FindTask() override {
        InputManager::Instance->HideLastOpenView(false);
        if (BaseView* view = GameplayUIManager::Instance->FindView(viewType)) view->Show();
        return true;
    }
    FIELDS_OF(FindAction, viewType)
};
REGISTER_KIND(OpenView, FindAction)

}  // namespace

bool FindFood(int itemId, int cropId) {
    const auto all = [](int id) { return AreaManager::Instance->GetItemsWithItemId(id, false); };
    Cells grown = all(cropId);
    std::erase_if(grown, std::not_fn(IsGrown));
    if (PointAt(BestOf(all(itemId))) || PointAt(BestOf(grown)) || PointAtMerge(Mergeable(cropId), 3)) return true;
    if (!PointAt(BestOf(all(cropId)))) return false;
    ToastMessageView::Tell("Merge three of these");
    return true;
}

bool FindWayTo(int itemId, int level) {
    const AreaManager& board = *AreaManager::Instance;
    for (; level > 0; --level) {
        Cells unready = board.FindItemCell(itemId, level);
        std::erase_if(unready, [](const BaseCell* cell) { return !cell->Item()->WaitsForWorker(); });
        if (PointAt(BestOf(unready)) || PointAtMerge(board.GetSameTypeMergebleItemCell(itemId, level - 1), 3))
            return true;
    }
    return false;
}

void HintAtMerge() {
    const Cells things = AllThings();
    Cells inView = things;
    std::erase_if(inView, std::not_fn(IsInView));
    if (!PointAtMerge(inView, 3)) PointAtMerge(things, 3);
}

}  // namespace com::brenk::merge_game
