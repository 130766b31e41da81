#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The figure of a worker, busy on an item.
class SpineWorker : public Component {
public:
    void SetAnimation(const std::string& animationName);

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
