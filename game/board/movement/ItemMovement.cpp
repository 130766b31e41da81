#include "game/board/movement/ItemMovement.h"

#include "game/board/input/InputManager.h"
#include "game/board/items/BaseItem.h"
#include "game/board/merge/ItemSwitchAndMergeHelper.h"
#include "game/board/movement/ItemMovementHelper.h"
#include "game/core/sound/SoundManager.h"
#include "game/core/time/TimeManager.h"
#include "game/core/views/Lessons.h"

namespace com::brenk::merge_game {

REGISTER(ItemMovement)

namespace {

constexpr float kTapWindow = 0.2f;
constexpr double kHold = 1;

void StopPreview() { ItemSwitchAndMergeHelper::Instance->StopMergeableItemsAnimation(); }

}  // namespace

// --- The finger comes down ---

bool ItemMovement::ItemPick(vec3 position) {
    pickedCell = nullptr;
    if (BaseCell* cell = CellToPick(position)) {
        if (!cell->HasItem() || cell->IsBlock()) {
            InputManager::Instance->OnceTapped({cell, &BaseCell::OnCellClick});
        } else if (LetsPick(*cell->Item())) {
            SoundManager::Play(SFXType::ItemPick, cell->Item()->Level());
            pickedCell = cell;
        }
    }
    if (pickedCell && isInLesson() && itemType != -1) {
        const BaseItem& item = *pickedCell->Item();
        if (item.MyItemID() != itemType || item.Level() != level) pickedCell = nullptr;
    }
    if (pickedCell) singleTapWaitTween = Delay(kTapWindow, {this, &ItemMovement::OnTapWindowOver});
    behind = pickedCell && itemType == -1 ? CellBehind(position) : nullptr;
    holdCall = isMoved = false;
    lastTime = TimeManager::Now();
    pickedAt = Touches::PointerPosition();
    return bool(pickedCell);
}

bool ItemMovement::LetsPick(const BaseItem& item) const { return !dropPlace || dropPlace->LetsPick(item); }

BaseCell* ItemMovement::CellAt(vec3 position, Hit& hit) const {
    return GetRayHit(position, hit, cellLayerMask) ? hit.Get<BaseCell>() : nullptr;
}

// An item reaches over the cell behind its own. There it is picked too, unless the finger is on another item's own
// cell. Its signs are picked wherever they hang.
BaseCell* ItemMovement::CellToPick(vec3 position) const {
    Hit hit;
    const auto cellOf = [&](const LayerMask& layers) {
        const auto* item = GetRayHit(position, hit, layers) ? hit.object->GetAbove<BaseItem>() : nullptr;
        return item && !item->MyCell().IsBlock() ? &item->MyCell() : nullptr;
    };
    if (BaseCell* marked = cellOf(signLayerMask)) return marked;
    BaseCell* cell = CellAt(position, hit);
    if (cell && cell->HasItem() && !cell->IsBlock()) return cell;
    BaseCell* covered = cellOf(itemLayerMask);
    return covered ? covered : cell;
}

// The sign of an item that can't be moved may hang over one that can: a tap there is for the first, a drag for the
// second.
BaseCell* ItemMovement::CellBehind(vec3 position) const {
    Hit hit;
    BaseCell* cell = CellAt(position, hit);
    const BaseItem* item = cell && !cell->IsBlock() ? cell->Item() : nullptr;
    const bool isMeant = item && item->CanMoveItem() && !pickedCell->Item()->CanMoveItem() && LetsPick(*item);
    return isMeant ? cell : nullptr;
}

void ItemMovement::PickBehind() {
    const Ref<BaseCell> cell = behind;
    OnTouchCancel();
    if (!cell->HasItem()) return;
    pickedCell = cell;
    lastTime = TimeManager::Now();
    OnTapWindowOver();
}

void ItemMovement::PickSetPickItem(int onlyType, int onlyLevel) {
    itemType = onlyType;
    level = onlyLevel;
}

void ItemMovement::OnTapWindowOver() {
    BaseItem* item = pickedCell ? pickedCell->Item() : nullptr;
    if (!item) return;
    item->OnItemPick();
    ItemMovementHelper::Instance->OnItemPick(item->MyItemID(), item->Level(), *pickedCell);
}

// --- It moves ---

bool ItemMovement::IsFingerStill() const { return !isMoved && Touches::IsStill(pickedAt, Touches::PointerPosition()); }

// A player who reads the item's chain may let the finger drift about the item.
bool ItemMovement::IsReading(vec3 position) const {
    return holdCall && (IsFingerStill() || CellToPick(position) == pickedCell.Get());
}

// As long as the finger rests where it took hold of the item, it is on the item's own cell.
BaseCell* ItemMovement::CellUnder(vec3 position, Hit& hit) const {
    BaseCell* cell = CellAt(position, hit);
    return IsFingerStill() ? pickedCell.Get() : cell;
}

// An item that covers several cells may be held by any of them.
vec3 ItemMovement::Grip() const { return pickedCell->Position() - pickedCell->Item()->MyCell().Position(); }

vec3 ItemMovement::ItemDrag(vec3 position) {
    if (IsReading(position)) return vec3(0);
    if (std::exchange(holdCall, false)) {  // some take hold first, and drag then
        isMoved = true;
        ItemMovementHelper::HideChain();
        OnTapWindowOver();
    }
    if (behind && !IsFingerStill()) PickBehind();
    BaseItem* item = pickedCell ? pickedCell->Item() : nullptr;
    if (!item) ShowAside(false);
    if (!item) return vec3(0);
    if (!item->CanMoveItem()) {  // the land moves under the finger instead
        isMoved |= !IsFingerStill();
        return CheckHold(), vec3(0);
    }

    ShowAside(dropPlace && !IsFingerStill() && dropPlace->TakesOver(*item));
    Hit hit;
    if (BaseCell* over = isAside ? nullptr : CellUnder(position, hit)) {
        const bool isHome = item->IsMyCell(*over);
        isMoved |= !isHome;
        if (isMoved) item->SyncPosition(over->Position() - Grip());
        ItemSwitchAndMergeHelper::Instance->PlayMergeableItemsAnimation(*pickedCell, *over);
        itemPos = hit.point;
    } else if (GetRayHit(position, hit, worldLayer)) {
        isMoved = true;
        item->SyncPosition(hit.point - Grip());
        itemPos = hit.point;
        StopPreview();
    }
    ItemMovementHelper::Instance->OnItemDrag(item->MyItemID(), item->Level(), *pickedCell);
    CheckHold();
    return isAside ? vec3(0) : itemPos;  // the view stays
}

// An item that hovers over `dropPlace` is shown there, and not on the board.
void ItemMovement::ShowAside(bool isThere) {
    if (std::exchange(isAside, isThere) == isThere) return;
    if (pickedCell && pickedCell->HasItem()) pickedCell->Item()->SetScaleZero(isThere);
    if (!isThere) dropPlace->GiveBack();
}

// During a lesson a slow finger taps, too.
void ItemMovement::CheckHold() {
    BaseItem* item = pickedCell->Item();
    const bool isLong = (TimeManager::Now() - lastTime).TotalSeconds() > kHold;
    if (isMoved || !isLong || !item->CanCallHold() || isLessonRunning()) return;
    item->OnHoldItem();
    Tell(&ItemMovementHelper::OnItemLetGo);
    holdCall = true;
}

// --- It is lifted, or the touch is taken away ---

void ItemMovement::ItemPut(vec3 position) {
    if (!pickedCell) return;
    if (holdCall) return Forget();
    StopPreview();
    Hit hit;
    BaseCell* dropCell = CellUnder(position, hit);
    const Ref<BaseCell> from = pickedCell;
    const Ref<BaseItem> item = from->Item();
    const bool isTap = !isMoved && (singleTapWaitTween.IsWaiting() || Touches::Means(Gesture::Tap));
    if (isAside) return DropAside();
    Forget();

    if (isTap) {
        if (item && dropCell == from.Get()) {
            item->OnItemClicked();
            if (item) item->OnItemPut(dropCell);
        } else if (item) {
            item->StopSelectionParticle();
        }
        return;
    }
    if (item) {
        item->OnItemPut(dropCell);
        onItemPut.Raise(dropCell, item.Get());
        if (std::exchange(isSentHome, false)) return from->ResetLastPosition();
        if (item) ItemMovementHelper::Instance->OnItemPut(item->MyItemID(), item->Level(), *from);
    }
    ItemSwitchAndMergeHelper::Instance->CheckForSwitchOrMerge(*from, dropCell);
}

void ItemMovement::DropAside() {
    isAside = !dropPlace->Swallow(*pickedCell);
    isAside ? OnTouchCancel() : Forget();
}

void ItemMovement::OnTouchCancel() {
    StopPreview();
    if (pickedCell && pickedCell->HasItem()) {
        pickedCell->Item()->StopSelectionParticle();
        pickedCell->ResetLastPosition();
    }
    Forget();
}

void ItemMovement::Forget() {
    ShowAside(false);
    singleTapWaitTween.Cancel();
    pickedCell = behind = nullptr;
    holdCall = isMoved = false;
    Tell(&ItemMovementHelper::OnItemLetGo);
}

bool ItemMovement::IsStaticItem() const {
    return !behind && !holdCall && pickedCell && pickedCell->HasItem() && !pickedCell->Item()->CanMoveItem();
}

}  // namespace com::brenk::merge_game
