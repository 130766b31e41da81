/*
 * Lets a bubble grow in when it is switched on, and keeps it at its own height while it is moved.
 */
#include "game/board/bubbles/BaseRewardBubble.h"

#include "game/core/time/CoroutineRunner.h"

namespace com::brenk::merge_game {

void BaseRewardBubble::OnActivated() {
    object.SetLocalScale(vec3(0));
    const auto grow = [this] { ScaleTo(this, 1, 0.45f).With(initSizeAnimationCurve); };
    CoroutineRunner::instance().Wait(0.4f, {this, grow});
}

void BaseRewardBubble::SyncPosition(vec3 position) {
    constexpr float kHeight = 2;
    // The height of the given position is ignored: without an offset the bubble stays at 2.
    object.SetPosition({position.x + positionOffset.x, positionOffset.y + kHeight, position.z + positionOffset.z});
}

}  // namespace com::brenk::merge_game
