#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Lays clouds over an area that isn't open yet: thick over its middle, with gaps through which one sees what waits
// there.
class CloudCover : public Component {
public:
    std::vector<Template> clouds;

    void OnStarted() override;

    FIELDS_OF(Component, clouds)
};

}  // namespace com::brenk::merge_game
