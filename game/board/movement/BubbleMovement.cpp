#include "game/board/movement/BubbleMovement.h"

#include "game/board/bubbles/BaseRewardBubble.h"

namespace com::brenk::merge_game {

REGISTER(BubbleMovement)

bool BubbleMovement::ItemPick(vec3 position) {
    Hit hit;
    if (!GetRayHit(position, hit, itemLayerMask)) return false;
    bubble = hit.Get<BaseRewardBubble>();
    if (bubble) bubble->OnPointerDown();
    constexpr double kTapWindow = 0.2;
    tapEnds = Clock::RealTime() + kTapWindow;
    return true;
}

vec3 BubbleMovement::ItemDrag(vec3 position) {
    Hit hit;
    if (!GetRayHit(position, hit, worldLayer)) return vec3(0);
    if (bubble) bubble->SyncPosition(hit.point);
    return hit.point;
}

void BubbleMovement::ItemPut(vec3) {
    const Ref<BaseRewardBubble> tapped = Clock::RealTime() < tapEnds ? bubble : nullptr;
    OnTouchCancel();
    if (tapped) tapped->OnClick();
}

void BubbleMovement::OnTouchCancel() {
    if (bubble) bubble->OnPointerUp();
    bubble = nullptr;
}

}  // namespace com::brenk::merge_game
