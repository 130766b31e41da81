/*
 * Scales its object each frame by how near its upper edge, taken at full size, is to the top of
 * the screen.
 */
#include "game/board/land/ClearOfCounters.h"

namespace com::brenk::merge_game {

REGISTER(ClearOfCounters)

void ClearOfCounters::OnFrame() {
    constexpr float kCounters = 0.09f, kWay = 0.04f;  // of the screen's height
    const Camera* camera = Camera::Main();
    if (!camera) return;
    const float fromTop = 1 - camera->WorldToScreen(object.Position()).y / Screen::Size().y;
    const float reach = 0.5f * radius / camera->Reach().y;
    // Whole with that edge at 0.09 or more, half at 0.07, gone at 0.05.
    const float scale = std::clamp((fromTop - kCounters - reach) / kWay + 1, 0.f, 1.f);
    if (object.LocalScale().x != scale) object.SetLocalScale(vec3(scale));
}

}  // namespace com::brenk::merge_game
