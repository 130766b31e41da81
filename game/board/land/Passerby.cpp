/*
 * Repeats one visit without end: hide, wait for a scattered pause, then cross the screen on a path
 * that is fixed when the crossing begins.
 */
#include "game/board/land/Passerby.h"

#include "game/board/land/Scatter.h"

namespace com::brenk::merge_game {

REGISTER(Passerby)

Routine Passerby::Visit() {
    // Read before the loop, because each visit first sets the scale to zero to hide the object.
    const vec3 size = object.LocalScale();
    for (int visit = 0;; ++visit) {
        object.SetLocalScale(vec3(0));
        const vec3 luck = object.Position() + vec3(visit);
        co_await Seconds(glm::mix(pause.x, pause.y, Scatter(luck, 1)));
        const Camera* camera = Camera::Main();
        // Going back to the top leads through the pause again, so a missing camera doesn't make
        // the loop spin.
        if (!camera) continue;

        constexpr float kMargin = 100, kInFront = 5;
        const bool toTheRight = Scatter(luck, 2) > 0.5f;
        const float height = Screen::Size().y * glm::mix(0.4f, 0.85f, Scatter(luck, 3));
        vec3 from = camera->ScreenToWorld({-kMargin, height, kInFront});
        vec3 to = camera->ScreenToWorld({Screen::Size().x + kMargin, height * 0.9f, kInFront});
        if (!toTheRight) std::swap(from, to);
        object.SetLocalScale(size * vec3(toTheRight ? -1 : 1, 1, 1));
        co_await Progress(seconds, [=, this](float part) {
            // A sine over 18 radians makes almost three bobs on the way.
            object.SetPosition(glm::mix(from, to, part) + vec3(0, rise * std::sin(part * 18), 0));
        });
    }
}

}  // namespace com::brenk::merge_game
