#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lays clouds over an area that isn't open yet: thick over its middle, with gaps through which one sees what waits there.
class CloudCover : public Component {
public:
    std::vector<Template> clouds;
    float density = 0.8f;  // clouds for each cell

    void OnStarted() override;

    FIELDS_OF(Component, clouds, density)
};

}  // namespace com::brenk::merge_game
