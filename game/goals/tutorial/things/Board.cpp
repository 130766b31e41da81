#include "game/board/bubbles/RewardBubbleHelper.h"
#include "game/board/camera/CameraMovement.h"
#include "game/board/merge/ItemSwitchAndMergeHelper.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/scenes/SceneManager.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialMono.h"
#include "game/goals/tutorial/TutorialThings.h"
#include "game/goals/tutorial/TutorialView.h"

// What steps change on the board.

namespace com::brenk::merge_game {
namespace {

struct CreateItemConfig {
    int areaId = 0;
    int cellId = 0;
    int itemId = 0;
    int itemLevel = 0;
    FIELDS(areaId, cellId, itemId, itemLevel)
};

// Only some cells of an area can be used: those named, if they hold something, those that may be empty, and those with
// the item that the step is about, as the player may have carried that anywhere before.
class ActiveCell : public TutorialThings {
public:
    int areaId = 0;
    std::vector<int> cellIds;
    std::vector<int> emptyCellIds;
    int itemId = ItemIDConstant::None;
    int level = 0;
    bool showSelection = false;

    void Active() override {
        std::vector<int> usable;
        for (int id : cellIds)
            if (BaseCell* cell = GetCell(areaId, id); cell && cell->HasItem()) usable.push_back(id);
        Append(usable, emptyCellIds);
        for (const BaseCell* cell : AreaManager::Instance->FindItemCell(itemId, level))
            if (cell->MyArea().AreaId() == areaId) usable.push_back(cell->CellId());
        if (showSelection)
            for (int id : usable) Frame(GetCell(areaId, id));
        AreaManager::Instance->LockCellTemp(areaId, usable);
    }
    void Deactive() override {
        Tell(&AreaManager::UnlockTmpLockCell, areaId);
        for (auto& frame : frames)
            if (frame) frame->DestroyNow();
        frames.clear();
    }

    FIELDS_OF(TutorialThings, areaId, cellIds, emptyCellIds, itemId, level, showSelection)

private:
    void Frame(BaseCell* cell) {
        const Template& look = TutorialManager::Instance->TutorialSelection();
        if (cell && look) frames.push_back(look.Copy(&cell->object));
    }

    std::vector<Ref<GameObject>> frames;
};
REGISTER_KIND(ActiveCell, TutorialThings)

// Puts items where nothing lies, or makes room for them; on a full board they wait in a bubble. When the step is begun
// anew they may lie elsewhere by now, and come back.
class CreateItem : public TutorialThings {
public:
    std::vector<CreateItemConfig> itemConfig;
    bool makesRoom = false;
    bool isPresent = false;  // the lesson uses the items up: where the player's own lie there, he gets these as well
    void Active() override {
        Rewards left;
        for (const auto& one : itemConfig)
            if (!Bring(one)) left.push_back({one.itemId, one.itemLevel});
        if (!left.empty()) Tell(&RewardBubbleHelper::AddNewBubble, left);
        const auto isThere = [](auto& one) {
            return Holds(GetCell(one.areaId, one.cellId), one.itemId, one.itemLevel);
        };
        isComplete = std::ranges::all_of(itemConfig, isThere);
        PlayerPrefbsHelper::SetString(kMade, ThisStep());
    }
    bool IsPointless() const override { return makesRoom && !isComplete; }
    FIELDS_OF(TutorialThings, itemConfig, makesRoom, isPresent)

private:
    // False: the player has yet to be given the item, as the board has no room, or only his own lies there.
    bool Bring(const CreateItemConfig& one) const {
        BaseCell* cell = GetCell(one.areaId, one.cellId);
        if (!cell) return true;
        if (Holds(cell, one.itemId, one.itemLevel)) return !isPresent || WasMade();
        if (cell->HasItem() && !makesRoom) return true;
        if (cell->HasItem()) MakeRoom(*cell);
        const bool isFull = cell->HasItem();
        BaseCell* former = isFull || WasMade() ? FindElsewhere(one) : nullptr;
        auto& rules = *ItemSwitchAndMergeHelper::Instance;
        if (isFull) {  // then the lesson goes on with one like it, unless that would be used up there
            if (former && rules.MeaningOf(*former, cell) == Drop::Switch) rules.CheckForSwitchOrMerge(*former, cell);
            return former && WasMade();
        }
        former ? rules.CheckForSwitchOrMerge(*former, cell) : cell->AddItem(one.itemId, one.itemLevel);
        return true;
    }
    // Whether the items may be there from before: the game ended amid this step, and what happens in it is saved.
    static bool WasMade() {
        return PlayerPrefbsHelper::SaveData() && PlayerPrefbsHelper::GetString(kMade, "") == ThisStep();
    }
    static std::string ThisStep() {
        const TutorialMono& lesson = *TutorialManager::Instance->CurrentTutorial();
        return Text(SceneManager::CurrentScene(), " ", lesson.TutorialId(), " ", lesson.CurrentStep());
    }
    bool IsNeeded(const BaseCell& cell) const {
        return std::ranges::any_of(itemConfig, [&](auto& one) { return GetCell(one.areaId, one.cellId) == &cell; });
    }
    // What lies on `cell` goes to the nearest place that nothing else will need.
    void MakeRoom(BaseCell& cell) const {
        const auto isGood = [&](const BaseCell& other) { return other.IsFree() && !IsNeeded(other); };
        BaseCell* place = NearestTo(cell.Position(), cell.MyArea().Cells(), isGood);
        if (!place) place = AreaManager::Instance->FindEmptyCell(cell.MyArea());
        if (place) ItemSwitchAndMergeHelper::Instance->CheckForSwitchOrMerge(cell, place);
    }
    BaseCell* FindElsewhere(const CreateItemConfig& one) const {
        const auto isGood = [&](BaseCell* cell) { return cell->Item()->CanMoveItem() && !IsNeeded(*cell); };
        const auto cells = AreaManager::Instance->FindItemCell(one.itemId, one.itemLevel);
        const auto found = std::ranges::find_if(cells, isGood);
        return found != cells.end() ? *found : nullptr;
    }

    static constexpr const char* kMade = "LessonThings";  // under which the step is saved whose items were made last
    bool isComplete = false;
};
REGISTER_KIND(CreateItem, TutorialThings)

// Makes items that fly to their cells from another one.
class AddItemToSpecificCellThings : public TutorialThings {
public:
    int areaId = 0;
    int cellId = 0;
    std::vector<CreateItemConfig> addItemToSpecificCellConfigs;
    void Active() override {
        BaseCell* from = GetCell(areaId, cellId);
        if (!from) return;
        for (const auto& one : addItemToSpecificCellConfigs)
            if (BaseCell* to = GetCell(one.areaId, one.cellId))
                AreaManager::Instance->AddItemToSpecificCell(*from, to, one.itemId, one.itemLevel);
    }
    FIELDS_OF(TutorialThings, areaId, cellId, addItemToSpecificCellConfigs)
};
REGISTER_KIND(AddItemToSpecificCellThings, TutorialThings)

// Takes items away, at the beginning of the step or at its end.
class RemoveItemFromCell : public TutorialThings {
public:
    OrderedMap<int, std::vector<int>> areaIdWithcells;
    bool removeItemAtStart = false;
    float wait = 0;
    void Active() override {
        if (removeItemAtStart) DelayInGameTime(wait, {this, &RemoveItemFromCell::Remove});
    }
    void Deactive() override {
        if (!removeItemAtStart) DelayInGameTime(wait, {this, &RemoveItemFromCell::Remove});
    }
    FIELDS_OF(TutorialThings, areaIdWithcells, removeItemAtStart, wait)

private:
    void Remove() {
        for (BaseCell* cell : Ask(&AreaManager::FindCells, areaIdWithcells))
            if (cell->HasItem()) cell->RemoveItem(nullptr, 0.15f);
    }
};
REGISTER_KIND(RemoveItemFromCell, TutorialThings)

// Only one kind of item can be picked up.
class PickSpecificItem : public TutorialThings {
public:
    int itemType = 0;
    int level = 0;
    void Active() override { Allow(itemType, level); }
    void Deactive() override { Allow(-1, 0); }
    FIELDS_OF(TutorialThings, itemType, level)

private:
    static void Allow(int id, int level) {
        if (auto* hand = Ask(&ItemMovementHelper::ItemMovement)) hand->PickSetPickItem(id, level);
    }
};
REGISTER_KIND(PickSpecificItem, TutorialThings)

// The player can tap things in the world that aren't items.
class TutorialColliderEventThing : public TutorialThings {
public:
    struct TutorialColliderEventConfig {
        Ref<TutorialColliderEvent> button;
        AuthoredEvent then;
        FIELDS(button, then)
    };
    std::vector<TutorialColliderEventConfig> colliderEvent;
    void Active() override {
        for (const auto& one : colliderEvent) one.button->ActiveColliderEvent(one.then);
    }
    void Deactive() override {
        for (const auto& one : colliderEvent)
            if (one.button) one.button->DeactiveColliderEvent();
    }
    FIELDS_OF(TutorialThings, colliderEvent)
};
REGISTER_KIND(TutorialColliderEventThing, TutorialThings)

// The view goes to an item, and may stay there. If it stays, it looks for the item anew when the phone is turned.
class FindItemAndSetCameraThing : public TutorialThings {
public:
    int itemId = 0;
    int level = 0;
    bool lockCamera = false;
    void Active() override {
        CameraMovement::Instance->SetLockCamera(false);  // a locked one goes nowhere
        Tell(&TutorialManager::FindItemAndSetCamera, itemId, level);
        CameraMovement::Instance->SetLockCamera(lockCamera);
        window = Screen::Size();
        if (!lockCamera) return;
        CameraMovement::Instance->SetMinZoom();  // from afar it is too small for a finger
        Wait();
    }
    void Deactive() override {
        frame.Cancel();
        Tell(&CameraMovement::SetLockCamera, false);
    }
    bool IsPointless() const override { return AreaManager::Instance->FindItemCell(itemId, level).empty(); }
    FIELDS_OF(TutorialThings, itemId, level, lockCamera)

private:
    void Wait() { frame = DelayInGameTime(0, {this, &FindItemAndSetCameraThing::OnFrame}); }
    void OnFrame() { window == Screen::Size() ? Wait() : Active(); }

    vec2 window{0};
    DelayedCall frame;
};
REGISTER_KIND(FindItemAndSetCameraThing, TutorialThings)

// The view goes to a place, and may stay there.
class TutorialCameraMovement : public TutorialThings {
public:
    bool resetOnStepOver = false;
    bool lockCamera = false;
    bool setCamPosition = false;
    vec3 cameraPosition{0};
    void Active() override {
        CameraMovement::Instance->SetLockCamera(false);
        if (setCamPosition) {
            CameraMovement::Instance->SetCameraPosition(cameraPosition);
            CameraMovement::Instance->SetMinZoom();
        }
        CameraMovement::Instance->SetLockCamera(lockCamera);
        CameraMovement::Instance->SaveCameraPosition();
    }
    void Deactive() override {
        if (!resetOnStepOver) return;
        Tell(&CameraMovement::SetLockCamera, false);
        Tell(&CameraMovement::SaveCameraPosition);
    }
    FIELDS_OF(TutorialThings, resetOnStepOver, lockCamera, setCamPosition, cameraPosition)
};
REGISTER_KIND(TutorialCameraMovement, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
