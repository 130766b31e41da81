/*
 * Shows the player where to look or drag during a tutorial step, with a gliding hand, a light on a
 * cell or a finger pointer. Active makes the visual from a template and keeps a Ref to it, and
 * Deactive starts its exit and passes the clean-up along as a callback. The hand kinds share the
 * Show and Deactive of CellHandPointer and differ in how they find the two ends of the way. When a
 * needed template, view or cell is absent, Active shows nothing and the Ref stays empty, which
 * Deactive checks first.
 */
#include "game/board/info/TutorialPointer.h"
#include "game/core/catalogue/ObjectPool.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/goals/tutorial/OnScreen.h"
#include "game/goals/tutorial/TutorialHandPointer.h"
#include "game/goals/tutorial/TutorialManager.h"
#include "game/goals/tutorial/TutorialThings.h"
#include "game/goals/tutorial/TutorialView.h"

// What steps point at on the board.

namespace com::brenk::merge_game {
namespace {

// A hand shows how something is dragged from one point of the world to another.
class CellHandPointer : public TutorialThings {
public:
    vec3 startPoition{0};
    vec3 endPoition{0};
    Picture sprite;
    Curve handAnimationCurve;
    void Active() override { Show({startPoition, endPoition}, sprite); }
    // The object's address is copied into the callback because handPointer is cleared right after;
    // reading the member later would find it empty. Clearing it also makes a second Deactive do
    // nothing.
    void Deactive() override {
        if (!handPointer) return;
        GameObject* gone = &handPointer->object;
        handPointer->Leave({gone, [=] { ObjectPool::Recycle(*gone); }});
        handPointer = nullptr;
    }
    FIELDS_OF(TutorialThings, startPoition, endPoition, sprite, handAnimationCurve)

protected:
    // Short form for hands in the world: prefab and parent both come from TutorialManager.
    // UIHandPointer uses the long form to put its hand under the view instead.
    void Show(TutorialHandPointer::Way way, const Picture& carried,
              std::function<void(TutorialHandPointer::Way&)> onRepeat = {}) {
        Show(TutorialManager::Instance->HandPointerPrefab(), *TutorialManager::Instance, way, carried,
             std::move(onRepeat));
    }
    // Takes a pooled hand, gives it the picture to carry, then starts it. onRepeat gets the way by
    // reference, so a caller can redirect a hand that is already gliding. An empty template leaves
    // handPointer unset.
    void Show(const Template& look, Component& on, TutorialHandPointer::Way way, const Picture& carried,
              std::function<void(TutorialHandPointer::Way&)> onRepeat) {
        if (!look) return;
        GameObject& made = ObjectPool::Spawn(look, &on.object);
        handPointer = made.Get<TutorialHandPointer>();
        handPointer->SetHandItem(carried);
        handPointer->Glide(way, handAnimationCurve, std::move(onRepeat));
    }

private:
    Ref<TutorialHandPointer> handPointer;
};
REGISTER_KIND(CellHandPointer, TutorialThings)

// A `CellHandPointer` that begins at whichever of some cells holds an item.
class CellBaseHandPointer : public CellHandPointer {
public:
    int itemId = 0;
    int itemLevel = 0;
    vec3 startOffset{0};
    vec3 endOffset{0};
    OrderedMap<int, std::vector<int>> areaIdWithcells;
    int endAreaId = 0;
    int endCellId = 0;
    bool checkOnItemOnNewStart = false;

    // Both ends must exist before anything is shown, since Aim uses them without a check. The
    // start is kept in a member because Aim needs the same cell again on later repeats.
    void Active() override {
        startCell = FindStart();
        const BaseCell* end = GetCell(endAreaId, endCellId);
        if (!startCell || !end) return;
        // Handed over in either case, but without checkOnItemOnNewStart it leaves the way as it
        // was first worked out.
        const auto aim = [this](TutorialHandPointer::Way& way) {
            if (checkOnItemOnNewStart) way = Aim();
        };
        // The picture is that of the item lying in the start cell, which FindStart has just
        // matched, so no sprite has to be set for this kind.
        Show(Aim(), startCell->Item()->Render(), aim);
    }

    FIELDS_OF(TutorialThings, itemId, itemLevel, startOffset, endOffset, areaIdWithcells, endAreaId, endCellId,
              handAnimationCurve, checkOnItemOnNewStart)

private:
    BaseCell* FindStart() const {
        const auto cells = Ask(&AreaManager::FindCells, areaIdWithcells);
        // If several cells hold the item, the first in the order given by FindCells wins; none
        // gives null and Active stops.
        const auto first = std::ranges::find_if(cells, [this](auto* cell) { return Holds(cell, itemId, itemLevel); });
        return first == cells.end() ? nullptr : *first;
    }

    // From `startCell` to the end cell, and back again once the item has been moved.
    TutorialHandPointer::Way Aim() const {
        const BaseCell* end = GetCell(endAreaId, endCellId);
        const vec3 from = startCell->Position() + startOffset;
        const vec3 to = end->Position() + endOffset;
        // With the start at (0,1,0) and the end at (4,0,0), offsets included, the hand goes from
        // (0,1,0) to (4,0,0) while the item is in startCell, and from (4,0,0) to (0,1,0) once it
        // is not.
        return Holds(startCell.Get(), itemId, itemLevel) ? TutorialHandPointer::Way{from, to}
                                                         : TutorialHandPointer::Way{to, from};
    }

    Ref<BaseCell> startCell;
};
REGISTER_KIND(CellBaseHandPointer, TutorialThings)

// A `CellHandPointer` between a cell and something on the screen, in front of all windows.
class UIHandPointer : public CellHandPointer {
public:
    int areaId = 0;
    int cellId = 0;
    OnScreen rect;

    // The cell is checked here because AtCell reads its position unchecked. Aim runs anew on each
    // repeat, so the hand follows when the camera or the screen element has moved.
    void Active() override {
        auto* view = GameplayUIManager::Find<TutorialView>();
        if (!view || !GetCell(areaId, cellId)) return;
        Show(view->Hand(), *view, Aim(), sprite, [this](TutorialHandPointer::Way& way) { way = Aim(); });
    }

    FIELDS_OF(TutorialThings, areaId, cellId, rect, sprite, handAnimationCurve)

protected:
    // The factor drops the depth: a screen point (320, 200, 15) becomes (320, 200, 0).
    vec3 AtCell() const { return Camera::Main()->WorldToScreen(GetCell(areaId, cellId)->Position()) * vec3(1, 1, 0); }
    // Middle of the rectangle, taken in the object's own space and then turned into world space:
    // corners (-50,-20) and (150,20) give (50,0). If the object or its rectangle is not found, the
    // cell stands in, so both ends coincide and the hand has nowhere to travel.
    vec3 AtRect() const {
        const GameObject* there = rect.Find();
        const auto* shape = there ? Rect::Of(*there) : nullptr;
        return shape ? there->ToWorld(vec3(shape->Min() + shape->Max(), 0) / 2.f) : AtCell();
    }
    // Subclasses only choose which of AtCell and AtRect comes first.
    virtual TutorialHandPointer::Way Aim() const = 0;
};

class CellToUIHandPointer : public UIHandPointer {
public:
    FIELDS_OF(UIHandPointer)

protected:
    TutorialHandPointer::Way Aim() const override { return {AtCell(), AtRect()}; }
};
REGISTER_KIND(CellToUIHandPointer, TutorialThings)

class UIToCellHandPointer : public UIHandPointer {
public:
    FIELDS_OF(UIHandPointer)

protected:
    TutorialHandPointer::Way Aim() const override { return {AtRect(), AtCell()}; }
};
REGISTER_KIND(UIToCellHandPointer, TutorialThings)

// Light that falls on a cell and those around it for as long as the step lasts.
class CellLight : public TutorialThings {
public:
    Template light;
    int areaId = 0;
    int cellId = 0;

    // Without the cell, shining stays empty and Deactive has nothing to fade.
    void Active() override {
        if (const BaseCell* cell = GetCell(areaId, cellId))
            shining = light.CopyAt(cell->Position(), &TutorialManager::Instance->object);
    }
    void Deactive() override {
        if (!shining) return;
        GameObject* gone = shining.Get();
        // Shrinks to nothing in half a second and is destroyed only then. The light was copied
        // from its template, not spawned from the pool, so it is not recycled.
        ScaleTo(gone, 0, 0.5f).With(Ease::InSine).Then({gone, [=] { gone->Destroy(); }});
    }

    FIELDS_OF(TutorialThings, light, areaId, cellId)

private:
    Ref<GameObject> shining;
};
REGISTER_KIND(CellLight, TutorialThings)

// A finger over a point of the world, until something is taken off the board.
class CellPointer : public TutorialThings {
public:
    vec3 pointerPosition{0};
    vec3 pointerPopupOffset{0};
    // If false, the first item removed from the board hides the finger; if true, it stays until
    // Deactive. See IsDone.
    bool HidePointerOnStepOver = false;
    void Active() override {
        const Template& look = TutorialManager::Instance->TutorialPointerPrefab();
        if (!look) return;
        GameObject& made = ObjectPool::Spawn(look, &TutorialManager::Instance->object, pointerPosition);
        tutorialPointer = made.Get<TutorialPointer>();
        tutorialPointer->Show(pointerPopupOffset, 0);
        // Comes last, so OnRemove is not registered when there is no template.
        AreaManager::Instance->RegisterOnItemRemove(ear.For(this, &CellPointer::OnRemove));
    }
    void Deactive() override {
        if (!tutorialPointer) return;
        GameObject* gone = &tutorialPointer->object;
        tutorialPointer->Hide({gone, [=] { ObjectPool::Recycle(*gone); }});
        tutorialPointer = nullptr;
    }
    // Only switches the object off and keeps the Ref, so that Deactive can still return it to the
    // pool.
    void OnRemove(int, int, BaseCell* cell) {
        if (IsDone(cell) && tutorialPointer) tutorialPointer->object.SetActive(false);
    }
    FIELDS_OF(TutorialThings, pointerPosition, pointerPopupOffset, HidePointerOnStepOver)

protected:
    virtual bool IsDone(const BaseCell*) const { return !HidePointerOnStepOver; }

private:
    Ref<TutorialPointer> tutorialPointer;
};
REGISTER_KIND(CellPointer, TutorialThings)

// A `CellPointer` that stays until a thing is taken off a cell where nothing of that chain or level follows it.
class ActiveEventCellPointer : public CellPointer {
public:
    int itemId = 0;
    int level = 0;
    FIELDS_OF(CellPointer, itemId, level)

protected:
    // With itemId 5 and level 2, a cell now holding item 5 of level 0, or item 9 of level 2, keeps
    // the finger; an empty cell, or item 9 of level 1, ends it. One match is enough to keep it,
    // and a null cell never ends it.
    bool IsDone(const BaseCell* cell) const override {
        const BaseItem* next = cell ? cell->Item() : nullptr;
        return cell && !(next && (next->MyItemID() == itemId || next->Level() == level));
    }
};
REGISTER_KIND(ActiveEventCellPointer, TutorialThings)

// A finger over each item of some kind, or over the first one.
class ItemPointerThing : public TutorialThings {
public:
    int itemId = 0;
    int level = 0;
    vec3 offset{0};
    float rotation = 0;
    bool onlyFirst = false;
    bool removeOnStepComplete = false;
    bool autoRemove = false;
    float autoRemoveWait = 0;
    void Active() override {
        const Template& look = TutorialManager::Instance->TutorialPointerPrefab();
        if (!look) return;
        pointers.clear();
        for (BaseCell* cell : AreaManager::Instance->FindItemCell(itemId, level)) {
            GameObject& item = cell->Item()->object;
            // An item that already carries a pointer is passed over, so pointers do not pile up.
            // With onlyFirst the search then goes on to the next item without one.
            if (!item.GetAllBelow<TutorialPointer>().empty()) continue;
            auto* pointer = look.Copy(&item).Get<TutorialPointer>();
            pointer->Show(offset, rotation);
            // Pointers that neither flag will remove are not remembered, and they outlast the
            // step.
            if (removeOnStepComplete || autoRemove) pointers.push_back(pointer);
            if (onlyFirst) break;
        }
        if (autoRemove) removal = DelayInGameTime(autoRemoveWait, {this, &ItemPointerThing::Remove});
    }
    // With autoRemove alone the delay runs on past the end of the step and removes the pointers
    // when it is due.
    void Deactive() override {
        if (removeOnStepComplete) Remove();
    }
    FIELDS_OF(TutorialThings, itemId, level, offset, rotation, onlyFirst, removeOnStepComplete, autoRemove,
              autoRemoveWait)

private:
    // Reached from the delay or from Deactive, whichever is first. Cancelling the delay and
    // emptying the list leave nothing for a second call to do. Each Ref is tested because a
    // pointer sits under its item and may have gone with it.
    void Remove() {
        removal.Cancel();
        for (auto& pointer : pointers)
            if (pointer) pointer->Hide({pointer.Get(), [gone = &pointer->object] { gone->Destroy(); }});
        pointers.clear();
    }

    std::vector<Ref<TutorialPointer>> pointers;
    DelayedCall removal;
};
REGISTER_KIND(ItemPointerThing, TutorialThings)

}  // namespace
}  // namespace com::brenk::merge_game
