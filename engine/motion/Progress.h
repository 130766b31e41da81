#pragma once

#include "engine/app/Clock.h"
#include "engine/waits/Routine.h"

namespace engine {

// Moves something over a while, from within a routine: `pose` gets the progress, at once and then in every frame. The
// wait is over in the first frame that finds the progress at 1 or more, so the last pose may lie a little past the end.
// All else is told by the routine around it:
//
//   Routine Pulse::Play() {
//       do {
//           co_await Seconds(startDelay);
//           co_await Progress(time, [=, this](float p) { object.SetLocalScale(vec3(curve(p))); });  // backwards: 1 - p
//           object.SetLocalScale(vec3(curve(1)));            // where it has to end exactly
//       } while (isLooping);
//   }
template <class Pose> [[nodiscard]] Wait Progress(float seconds, Pose&& pose);
template <class Pose> [[nodiscard]] Wait RealProgress(float seconds, Pose&& pose);  // goes on while game time stands

namespace detail {
template <class Pose> Wait ProgressBy(float (*part)(float), float seconds, Pose&& pose) {
    static_assert(kMayStandInAwait<Pose>, "give this lambda a name first: const auto pose = [=] ...");
    float progress = part(seconds);
    pose(progress);
    const auto isOver = [=]() mutable {
        if (progress >= 1) return true;
        pose(progress += part(seconds));
        return false;
    };
    return Until(isOver);
}
}  // namespace detail

template <class Pose> Wait Progress(float seconds, Pose&& pose) {
    return detail::ProgressBy(&Clock::Part, seconds, std::forward<Pose>(pose));
}
template <class Pose> Wait RealProgress(float seconds, Pose&& pose) {
    return detail::ProgressBy(&Clock::RealPart, seconds, std::forward<Pose>(pose));
}

}  // namespace engine
