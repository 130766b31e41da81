#include "game/presentation/inplace/Rotator.h"

namespace com::brenk::merge_game {

REGISTER(Rotator)
REGISTER(Rotate)
REGISTER(YRotationAnimation)
REGISTER(ZRotationAnimation)

void Rotate::OnFrame() {
    angle.y = std::fmod(angle.y + Clock::FrameTime() * 100, 360.f);
    object.SetRotation(angle);
}

}  // namespace com::brenk::merge_game
