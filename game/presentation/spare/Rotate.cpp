/*
 * Turns objects about the y axis, Rotate by 100 degrees a second.
 */
#include "game/presentation/spare/Rotate.h"

namespace com::brenk::merge_game {

REGISTER(Rotate)
REGISTER(YRotationAnimation)

void Rotate::OnFrame() {
    angle.y = std::fmod(angle.y + Clock::FrameTime() * 100, 360.f);
    object.SetRotation(angle);
}

}  // namespace com::brenk::merge_game
