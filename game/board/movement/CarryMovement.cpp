/*
 * Turns a touch into calls of the subclass's hooks, all of them only while IsInHand holds: each
 * drag calls CarryTo, and the end of the touch calls PutOn or PutAway.
 */
#include "game/board/movement/CarryMovement.h"

#include "game/board/cells/BaseCell.h"
#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

bool CarryMovement::ItemPick(vec3 position) {
    if (!IsInHand()) return false;
    ItemDrag(position);
    return true;
}

BaseCell* CarryMovement::CellAt(vec3 position) const {
    Hit hit;
    return GetRayHit(position, hit, cellLayerMask) ? hit.Get<BaseCell>() : nullptr;
}

vec3 CarryMovement::ItemDrag(vec3 position) {
    Hit hit;
    BaseCell* over = CellAt(position);
    // The ground is asked only when no cell is there, so `hit` is filled just in the case that
    // reads it below.
    if (!IsInHand() || (!over && !GetRayHit(position, hit, worldLayer))) return vec3(0);
    const vec3 place = over ? over->Position() : hit.point;
    CarryTo(place, over);
    return place;
}

void CarryMovement::ItemPut(vec3 position) {
    if (!IsInHand()) return;
    if (BaseView::IsBlockingViewOpen()) return PutAway();  // it has opened meanwhile
    PutOn(CellAt(position));
}

void CarryMovement::OnTouchCancel() {
    if (IsInHand()) PutAway();
}

}  // namespace com::brenk::merge_game
