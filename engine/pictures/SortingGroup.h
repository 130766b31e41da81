#pragma once

#include "engine/pictures/Drawable.h"

namespace engine {

// Makes everything drawn at and below its object one thing among the others: its parts share the object's place and are
// drawn in the order of the tree.
class SortingGroup : public Component {
public:
    SortingLayer layer = SortingLayer::Default;
    int order = 0;
    bool isApart = false;  // even within another group it takes a place of its own

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, layer, order, isApart)

private:
    friend class World;
    uint32_t turn = 0;
};

}  // namespace engine
