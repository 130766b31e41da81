#include "game/board/land/Sway.h"

#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Sway)

void Sway::OnStarted() {
    position = object.LocalPosition();
    rotation = object.LocalRotation();
    scale = object.LocalScale();
    phase = Scatter(object.Position(), 2) * 6.28f;
    const auto* canvas = object.GetAbove<Canvas>();
    isInWorld = !canvas || canvas->Outermost().isInWorld;
}

// On land that nobody looks at, it rests.
bool Sway::IsSeen() const {
    constexpr float kLargest = 4;  // what it moves, in units of the world
    const Camera* camera = isInWorld ? Camera::Main() : nullptr;
    return !camera || camera->Sees(object.Position(), kLargest);
}

void Sway::OnFrame() {
    if (!IsSeen()) return;
    const float now = std::sin(float(Clock::GameTime()) * 6.28f / seconds + phase);
    if (move != vec3(0)) object.SetLocalPosition(position + move * now);
    if (turn != vec3(0)) object.SetLocalRotation(rotation + turn * now);
    if (stretch != vec3(0)) object.SetLocalScale(scale * (vec3(1) + stretch * now));
}

}  // namespace com::brenk::merge_game
