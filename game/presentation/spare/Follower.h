#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Leads the particles of its object past six places; each arrives at the last one when its life ends.
class Follower : public Component {
public:
    void OnFrame() override { Trail(); }

    FIELDS_OF(Component, target1, target2, target3, target4, target5, target6)

private:
    void Trail();

    Ref<GameObject> target1, target2, target3, target4, target5, target6;
};

}  // namespace com::brenk::merge_game
