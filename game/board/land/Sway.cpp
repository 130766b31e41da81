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

// On land that nobody looks at it rests, and from so far off that it would move by less than a pixel.
bool Sway::IsSeen() const {
    constexpr float kUsual = 1, kLargest = 4;  // sizes of what it moves, in units of the world
    const Camera* camera = isInWorld ? Camera::Main() : nullptr;
    if (!camera) return true;
    const vec3 way = glm::abs(move) + (glm::abs(stretch) + glm::radians(glm::abs(turn))) * kUsual;
    const float pixel = camera->Reach().x * 2 / Screen::Size().x;
    return std::max({way.x, way.y, way.z}) > pixel && camera->Sees(object.Position(), kLargest);
}

void Sway::OnFrame() {
    if (!IsSeen()) return;
    const float now = std::sin(float(Clock::GameTime()) * 6.28f / seconds + phase);
    if (move != vec3(0)) object.SetLocalPosition(position + move * now);
    if (turn != vec3(0)) object.SetLocalRotation(rotation + turn * now);
    if (stretch != vec3(0)) object.SetLocalScale(scale * (vec3(1) + stretch * now));
}

}  // namespace com::brenk::merge_game
