#pragma once

#include "engine/objects/Component.h"
#include "engine/ui/Rect.h"

namespace engine {

// The root of a piece of UI: what stands below it is drawn in the order of the tree, later ones on top.
//
// On the screen it is laid out on 1920 × 1080, scaled by the smaller ratio, and widened by the rest; the world
// positions of its objects are window pixels, as those of touches. In the world it is a flat panel in its object's x/y
// plane that takes its place among the sprites; its size is its Rect's, in the units of its object.
class Canvas : public Component {
public:
    bool isInWorld = false;
    std::string layer = "UI";  // in the world: its place among the sprites
    int order = 0;             // on the screen: higher ones in front

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, isInWorld, layer, order)
};

}  // namespace engine
