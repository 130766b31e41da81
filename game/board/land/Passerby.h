#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Crosses the view now and then, from one side to the other, like a bird. Its picture looks to the left.
class Passerby : public Component {
public:
    vec2 pause{8, 20};  // seconds between two visits: at least and at most
    float seconds = 9;  // for the way across
    float rise = 0.3f;  // how far it bobs

    void OnStarted() override { Start(Visit()); }

    FIELDS_OF(Component, pause, seconds, rise)

private:
    Routine Visit();
};

}  // namespace com::brenk::merge_game
