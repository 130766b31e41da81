#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Shrinks away where it would peep out from under the counters along the top of the screen.
class ClearOfCounters : public Component {
public:
    void OnFrame() override;

    FIELDS_OF(Component, radius)

private:
    float radius = 0.5f;
};

}  // namespace com::brenk::merge_game
