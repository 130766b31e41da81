#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Has a grid that scrolls to the side lie in rows, as one reads, for as long as all of it is seen at once. The fewer
// there are, the larger they get.
class FewInRows : public Component {
public:
    void OnFrame() override;

    FIELDS_OF(Component, largest)

private:
    struct Look {
        int columns = 0;  // none: it scrolls
        float scale = 1;
        bool operator==(const Look&) const = default;
    };
    Look BestLook(vec2 window) const;

    float largest = 1.4f;
    Look look;
};

}  // namespace com::brenk::merge_game
