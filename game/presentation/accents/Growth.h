#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lets something appear by growing and go by shrinking. What was asked last counts.
class Growth {
public:
    void Grow(GameObject& object, vec3 to, float seconds) {
        object.SetActive(true);
        Start(ScaleTo(object, to, seconds));
    }

    void Shrink(GameObject& object, float seconds, Callback then = {}) {
        const auto switchOff = [=, gone = &object] {
            gone->SetActive(false);
            then();
        };
        Start(ScaleTo(object, 0, seconds).Then({&object, switchOff}));
    }

    void Stop() { motion.Kill(); }

private:
    void Start(const Tween& next) {
        Stop();
        motion = next.With(Ease::InOutExpo);
    }

    Tween motion;
};

}  // namespace com::brenk::merge_game
