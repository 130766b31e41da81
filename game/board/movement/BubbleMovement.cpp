/*
 * Holds one floating thing from touch to release and passes the finger's ground position on to it.
 */
#include "game/board/movement/BubbleMovement.h"

#include "game/board/input/InputManager.h"

namespace com::brenk::merge_game {

REGISTER(BubbleMovement)

void Hovering::SyncPosition(vec3 position) {
    const vec3 view = InputManager::EventCamera()->object.Forward();
    // Goes back along the view ray until the old height is reached: from ground height 0, with
    // height 3 and view.y -0.5, the factor is -6 and y is 3 again.
    object.SetPosition(position + view * (object.Position().y / view.y));
}

bool BubbleMovement::ItemPick(vec3 position) {
    Hit hit;
    if (!GetRayHit(position, hit, itemLayerMask)) return false;
    held = hit.object->GetAbove<Floating>();
    if (held) held->OnPointerDown();
    constexpr double kTapWindow = 0.2;
    tapEnds = Clock::RealTime() + kTapWindow;
    return true;
}

vec3 BubbleMovement::ItemDrag(vec3 position) {
    Hit hit;
    if (!GetRayHit(position, hit, worldLayer)) return vec3(0);
    if (held) held->SyncPosition(hit.point);
    return hit.point;
}

void BubbleMovement::ItemPut(vec3) {
    // Copied before OnTouchCancel clears `held`, so that OnPointerUp comes before OnClick.
    const Ref<Floating> tapped = Touches::Means(Gesture::Tap) || Clock::RealTime() < tapEnds ? held : nullptr;
    OnTouchCancel();
    if (tapped) tapped->OnClick();
}

void BubbleMovement::OnTouchCancel() {
    if (held) held->OnPointerUp();
    held = nullptr;
}

}  // namespace com::brenk::merge_game
