/*
 * Draws lights without storing any of them: place, age and size follow in each frame from the
 * clock and the light's index.
 */
#include "game/board/land/Glints.h"

#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Glints)

void Glints::Draw(Painter& painter, const Flat& toWindow) {
    const Camera* camera = Camera::Main();
    if (!camera || pictures.empty()) return;
    const vec2 view(object.ToLocal(camera->object.Position()));
    for (int i = 0; i < count; ++i) {
        // The whole part counts a light's lives and the fraction is its age. The scattered shift
        // keeps them from all beginning together.
        const double lives = Clock::GameTime() / seconds + Scatter(vec3(i), 1);
        const float age = float(lives - std::floor(lives));
        const vec3 luck(i, 0, std::fmod(std::floor(lives), 1000));  // another place in each life
        vec2 at = vec2(Scatter(luck, 2), Scatter(luck, 3)) * field;
        // Wraps the place into the field around the camera. With a width of 24, the camera at 100
        // and a light at 5, mod gives 1 and the light lands at 89, within 88 to 112.
        at = view + glm::mod(at - view, field) - field / 2.f;
        at.x += drift * age;
        const Picture& picture = pictures[size_t(i) % pictures.size()];
        const vec2 half = picture.Size() * 0.005f * (0.6f + 0.6f * Scatter(luck, 4));
        // Nearly clear at both ends of a life, so the jump to the next place doesn't show.
        painter.Draw(picture, {at - half, at + half}, toWindow, color.WithAlpha(color.a * std::sin(age * 3.14f)));
    }
}

}  // namespace com::brenk::merge_game
