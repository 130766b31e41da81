#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Removes its object after a while.
class SelfDestroy : public Component {
public:
    void OnStarted() override { object.DestroyAfter(time); }

    FIELDS_OF(Component, time)

private:
    float time = 1;
};

}  // namespace com::brenk::merge_game
