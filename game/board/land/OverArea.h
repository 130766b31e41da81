#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Stands over the middle of the area that it belongs to.
class OverArea : public Component {
public:
    void OnCreated() override;

    FIELDS_OF(Component, height)

private:
    float height = 0;
};

}  // namespace com::brenk::merge_game
