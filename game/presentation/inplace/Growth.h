#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lets something appear by growing, a little beyond its size at first, and go by shrinking. What was asked last counts.
class Growth {
public:
    void Grow(GameObject& object, vec3 to, float seconds) {
        object.SetActive(true);
        Start(ScaleTo(object, to, seconds).With(Curve({{0, 0, 2.6f}, {0.6f, 1.08f, 0}, {1, 1, 0}})));
    }

    void Shrink(GameObject& object, float seconds, Callback then = {}) {
        const auto switchOff = [=, gone = &object] {
            gone->SetActive(false);
            then();
        };
        Start(ScaleTo(object, 0, seconds).With(Ease::InCubic).Then({&object, switchOff}));
    }

    void Stop() { motion.Kill(); }

private:
    void Start(const Tween& next) {
        Stop();
        motion = next;
    }

    Tween motion;
};

}  // namespace com::brenk::merge_game
