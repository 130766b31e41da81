#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Has a grid that scrolls to the side lie in rows, as one reads, for as long as all of it is seen at once.
class FewInRows : public Component {
public:
    void OnFrame() override;

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
