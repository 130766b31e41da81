#include "game/board/camera/CameraMovement.h"
#include "game/board/cells/Area.h"
#include "game/board/cells/AreaManager.h"
#include "game/board/find/FindAction.h"
#include "game/board/input/InputManager.h"
#include "game/board/rewards/RewardRecords.h"
#include "game/core/popups/ToastMessageView.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

bool Find(const FindActions& actions) {
    return std::ranges::any_of(actions, [](auto& action) { return action && action->FindTask(); });
}

void ShowWay(const FindActions& actions) {
    if (!Find(actions)) ToastMessageView::Tell("Nothing on the island gives that yet");
}

namespace {

using Cells = std::vector<BaseCell*>;

template <class Place> bool PointAt(Place* place, void (AreaManager::*show)(Place&)) {
    if (!place) return false;
    InputManager::Instance->HideLastOpenView(false);
    (*AreaManager::Instance.*show)(*place);
    CameraMovement::Instance->SetCameraPosition(place->Position());
    return true;
}
bool PointAt(Area* area) { return PointAt(area, &AreaManager::ShowPointerOnArea); }

// Any cell of the first search that finds one.
template <class List, class Search> bool PointAtFirst(const List& wanted, Search search) {
    for (const auto& one : wanted)
        if (const Cells found = search(one); !found.empty()) return PointAt(Random::Pick(found));
    return false;
}

}  // namespace

bool PointAt(BaseCell* cell) { return PointAt(cell, &AreaManager::ShowPointerAtCell); }

bool FindOnBoard(const std::vector<int>& itemIds) {
    return PointAtFirst(itemIds, [](int id) { return AreaManager::Instance->GetItemsWithItemId(id, false); });
}

bool FindLandWith(int itemId) {
    for (auto& area : AreaManager::Instance->GetAreas())
        if (!area->IsAreaUnlock() && area->BringsItem(itemId)) return PointAt(area.Get());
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
    bool FindTask() override { return FindOnBoard(itemIds); }
    FIELDS_OF(FindAction, itemIds)
};
REGISTER_KIND(FindItemWithSpecificType, FindAction)

// An item of some chain, if it can be merged.
class FindSpecificItemTypeQuest : public FindAction {
public:
    std::vector<int> itemIds;
    bool FindTask() override {
        return PointAtFirst(itemIds, [](int id) { return AreaManager::Instance->GetItemsWithItemId(id, true); });
    }
    FIELDS_OF(FindAction, itemIds)
};
REGISTER_KIND(FindSpecificItemTypeQuest, FindAction)

// Any item that can be merged.
class FindMergeableItem : public FindAction {
public:
    bool FindTask() override { return PointAt(AreaManager::Instance->FindMergeableItem()); }
    FIELDS_OF(FindAction)
};
REGISTER_KIND(FindMergeableItem, FindAction)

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

// Land under clouds where something of these chains lies.
class FindLand : public FindAction {
public:
    std::vector<int> itemIds;
    bool FindTask() override { return std::ranges::any_of(itemIds, FindLandWith); }
    FIELDS_OF(FindAction, itemIds)
};
REGISTER_KIND(FindLand, FindAction)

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
}  // namespace com::brenk::merge_game
