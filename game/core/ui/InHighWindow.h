#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Another place, other anchors and another size for a Rect while the window is higher than wide: pages that lay side by
// side lie one above the other there. Other cells for its grid, too.
class InHighWindow : public Component {
public:
    void OnCreated() override;
    void OnFrame() override;

    FIELDS_OF(Component, position, anchorMin, anchorMax, size, scale, cell, columns)

private:
    void Change();      // to what the Rect was before, and back
    vec2 Span() const;  // between the anchors

    std::optional<vec2> position, anchorMin, anchorMax, size;  // as in a Rect
    std::optional<vec3> scale;
    std::optional<vec2> cell;
    std::optional<int> columns;
    bool isHigh = false;
};

}  // namespace com::brenk::merge_game
