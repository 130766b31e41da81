#include "game/board/movement/ItemMovement.h"

#include "game/board/cells/Sight.h"
#include "game/board/info/BaseItemPopup.h"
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
    if (pickedCell) {
        singleTapWaitTween = Delay(kTapWindow, {this, &ItemMovement::OnTapWindowOver});
        ShowHidden(position);
    }
    behind = pickedCell && itemType == -1 ? CellBehind(position) : nullptr;
    holdCall = isMoved = false;
    isTaken = true;
    lastTime = TimeManager::Now();
    pickedAt = Touches::PointerPosition();
    return bool(pickedCell);
}

bool ItemMovement::LetsPick(const BaseItem& item) const { return !dropPlace || dropPlace->LetsPick(item); }

BaseCell* ItemMovement::CellAt(vec3 position, Hit& hit) const {
    return GetRayHit(position, hit, cellLayerMask) ? hit.Get<BaseCell>() : nullptr;
}

// What one sees is touched, a sign before all else. Beside it a finger needn't be exact, as long as it is on no other
// item's cell.
BaseCell* ItemMovement::CellToPick(vec3 position) const {
    Hit hit;
    const auto itemOn = [&](const LayerMask& layers) {
        const auto* item = GetRayHit(position, hit, layers) ? hit.object->GetAbove<BaseItem>() : nullptr;
        return item && !item->MyCell().IsBlock() ? item : nullptr;
    };
    const BaseItem* meant = itemOn(signLayerMask);
    if (!meant) meant = ItemSeenAt(position);
    BaseCell* cell = CellAt(position, hit);
    if (!meant && !(cell && cell->HasItem())) meant = itemOn(itemLayerMask);
    return !meant || (cell && meant->IsMyCell(*cell)) ? cell : &meant->MyCell();
}

// What lies hidden behind the picked item shines through, so that the next touch can take it.
void ItemMovement::ShowHidden(vec3 position) const {
    constexpr float kToTakeIt = 3;
    Hit hit;
    const BaseCell* cell = CellAt(position, hit);
    BaseItem* cover = cell && cell->HasItem() ? CoverOf(*cell) : nullptr;
    if (cover && cover == pickedCell->Item()) cover->SeeThrough(kToTakeIt);
}

// What is touched may hang over something else, as the sign of a tree does, or hide it, as a castle does: a tap there
// is for the first, a drag for the second.
BaseCell* ItemMovement::CellBehind(vec3 position) const {
    Hit hit;
    BaseCell* cell = CellAt(position, hit);
    const BaseItem* item = cell && !cell->IsBlock() ? cell->Item() : nullptr;
    if (!item || !item->CanMoveItem() || !LetsPick(*item)) return nullptr;
    const BaseItem& picked = *pickedCell->Item();
    const bool isHidden = picked.Irremovable() && CoverOf(*cell) == &picked;
    return isHidden || !picked.CanMoveItem() ? cell : nullptr;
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
    ShowPromise();
    ItemMovementHelper::Instance->OnItemPick(item->MyItemID(), item->Level(), *pickedCell);
}

// The ground glows under the item only where it can be dropped.
void ItemMovement::ShowPromise() const {
    if (BaseVFX* vfx = pickedCell->Item()->Vfx()) vfx->ShowGlow(isTaken);
}

// --- It moves ---

bool ItemMovement::IsFingerStill() const { return !isMoved && Touches::IsStill(pickedAt, Touches::PointerPosition()); }

// A player who reads the item's chain may let the finger drift about the item.
bool ItemMovement::IsReading(vec3 position) const {
    return holdCall && (IsFingerStill() || CellToPick(position) == pickedCell.Get());
}

// As long as the finger rests where it took hold of the item, it is on the item's own cell. Later it may be on the head
// of something that takes the item, and not on the cell behind that. Behind a castle that doesn't want the item it can
// only merge: else nobody would see it again.
BaseCell* ItemMovement::CellUnder(vec3 position, Hit& hit) const {
    BaseCell* cell = CellAt(position, hit);
    if (IsFingerStill()) return pickedCell.Get();
    const BaseItem* seen = ItemSeenAt(position, pickedCell->Item());
    if (!seen || (cell && seen->IsMyCell(*cell))) return cell;
    const auto& rules = *ItemSwitchAndMergeHelper::Instance;
    if (rules.IsWelcome(*pickedCell, seen->MyCell())) return &seen->MyCell();
    const bool isHidden = cell && Contains(rules.ItemCanNotPlaceOn(), seen->MyItemID()) && CoverOf(*cell) == seen;
    return isHidden && !rules.IsWelcome(*pickedCell, *cell) ? &seen->MyCell() : cell;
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
    BaseCell* over = isAside ? nullptr : CellUnder(position, hit);
    isTaken = ItemSwitchAndMergeHelper::Instance->Takes(*pickedCell, over);
    if (!singleTapWaitTween.IsWaiting()) ShowPromise();
    // Its like draws the item near. Whatever else takes it may be as large as a castle: there it follows the finger.
    if (over && over->HasItem() && !BaseItem::IsMyTypeAndLevel(*item, *over->Item())) over = CellAt(position, hit);
    if (over) {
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
    const bool isLifted = !Touches::First() || Touches::First()->HasEnded();  // a slow frame makes no long touch
    if (isMoved || !isLong || isLifted || !item->CanCallHold() || isLessonRunning()) return;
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
            if (!BaseItemPopup::HasJustOpenedOver(*item)) item->OnItemClicked();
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
