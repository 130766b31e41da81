#include "game/board/movement/ItemMovementHelper.h"

#include "game/board/camera/CameraMovement.h"
#include "game/board/info/AreaToastMessageView.h"
#include "game/board/info/BaseItemPopup.h"
#include "game/board/input/InputManager.h"
#include "game/core/views/GameplayUIManager.h"

namespace com::brenk::merge_game {

REGISTER(ItemMovementHelper)

namespace {
constexpr float kSecondsToLand = 0.3f;  // for what was dropped, before a window opens by itself
}

void ItemMovementHelper::OnStarted() {
    InputManager& input = *InputManager::Instance;
    input.AddListenerMouseButtonDown({this, &ItemMovementHelper::OnMouseDown});
    input.AddListenerMouseButtonMove({this, &ItemMovementHelper::OnMouseMove});
    input.AddListenerMouseButtonUp({this, &ItemMovementHelper::OnMouseUp});
    input.AddListenerUIClick({this, &ItemMovementHelper::OnUIClick});
    input.AddListenerUIPointerUp({this, &ItemMovementHelper::OnUIPointerUp});
}

// A finger that was lifted while touches were ignored, as when a view opens under it, has let go all the same. No
// window that opens by itself takes anything out of the player's hand.
void ItemMovementHelper::OnFrame() {
    if (isAnyThingPick && !Touches::First()) CancelPickItem();
    if (isAnyThingPick) GameplayUIManager::LetSee(kSecondsToLand);
}

void ItemMovementHelper::OnMouseDown(vec3 position) {
    CancelPickItem();
    for (auto& movement : listOfMovement) {
        if (!movement->ItemPick(position)) continue;
        itemMovement = movement;
        isAnyThingPick = true;
        break;
    }
    BaseCell* picked = cellItemMovement ? cellItemMovement->PickedCell() : nullptr;
    if (picked && lastPickCell == picked) return;
    lastPickCell = picked;
    BaseItemPopup::HideItemLastView();
}

// Two fingers mean the view, unless that is held by a lesson.
void ItemMovementHelper::OnMouseMove(vec3 position) {
    if (Touches::Means(Gesture::Zoom) && !Ask(&CameraMovement::LockCamera)) CancelPickItem();
    if (itemMovement) ItemCurrentPosition = itemMovement->ItemDrag(position);
}

void ItemMovementHelper::OnMouseUp(vec3 position) {
    Put(position);
    HideChain();
}

void ItemMovementHelper::OnUIPointerUp(vec3 position) { Put(position); }

// A player who is interrupted, as by a call, puts down what he carries, but taps nothing.
void ItemMovementHelper::Put(vec3 position) {
    const Touch* finger = Touches::First();
    if (finger && finger->phase == TouchPhase::Cancelled && finger->gesture == Gesture::Tap) return CancelPickItem();
    const auto owner = itemMovement;
    if (owner) owner->ItemPut(position);
    Forget();
}

void ItemMovementHelper::CancelPickItem() {
    if (itemMovement) itemMovement->OnTouchCancel();
    Forget();
}

void ItemMovementHelper::HideChain() {
    if (auto* chain = GameplayUIManager::Find<AreaToastMessageView>()) chain->ResetView();
}

void ItemMovementHelper::Forget() {
    if (itemMovement) HideChain();  // the finger may have been lifted over a button
    isAnyThingPick = isUIClickEnable = false;
    itemMovement = nullptr;
}

// The UI has the touch: what the board held is let go, and what begins at a control may take it.
void ItemMovementHelper::OnUIClick(vec3 position) {
    if (isUIClickEnable) {
        if (itemMovement) ItemCurrentPosition = itemMovement->ItemDrag(position);
        return;
    }
    if (itemMovement) itemMovement->OnTouchCancel();
    for (auto& movement : listOfMovement) {
        if (isAnyThingPick || !movement->IsUIMovement() || !movement->ItemPick(position)) continue;
        itemMovement = movement;
        isAnyThingPick = isUIClickEnable = true;
    }
}

}  // namespace com::brenk::merge_game
