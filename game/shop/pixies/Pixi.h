#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A little spirit that flies past with a gift.
class Pixi : public Component {
public:
    static inline bool isViewOpen = false;  // pixies keep away while a view is open

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
