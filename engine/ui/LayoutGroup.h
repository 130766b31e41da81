#pragma once

#include "engine/ui/Rect.h"

namespace engine {

enum class Arrangement { Row, Column, Grid };

// Places its active children one after another, in the order of the tree; they keep their sizes. It does so by itself
// when something changed, and before anybody is told a size or a place.
class LayoutGroup : public Component {
public:
    Arrangement arrange = Arrangement::Row;
    vec2 spacing{0};
    vec4 padding{0};         // left, top, right, bottom
    Anchor align;            // of the children together, and of each one across a row or a column
    vec2 cell{0};            // the size given to each child; 0: its own
    int columns = 0;         // of a grid; 0: as many as there is room for
    bool fitsWidth = false;  // its own rectangle becomes as large as its children need
    bool fitsHeight = false;

    void Change();  // call it after changing a field

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, arrange, spacing, padding, align, cell, columns, fitsWidth, fitsHeight)

private:
    friend class Layout;
    struct Lane;

    void Place();
    std::vector<Rect*> Members() const;
    std::vector<Lane> MakeLanes() const;
    void Put(const std::vector<Lane>& lanes, vec2 needed, vec2 free) const;

    bool isDue = true;
};

}  // namespace engine
