#pragma once

#include <limits>

#include "engine/objects/Component.h"
#include "engine/pictures/Painter.h"

namespace engine {

// Back to front. Within a layer `order` decides, then the distance from the camera, then who was there first.
enum class SortingLayer { Default, LockItem, ItemLayer, PickItem, UI };

// Anything that takes its place among the sorted things of the world while it is active.
class Drawable : public Component {
public:
    SortingLayer layer = SortingLayer::Default;
    int order = 0;

    bool isBlank = false;  // it has nothing to show now, and isn't asked to draw

    // `toWindow` leads from the object's own space to window pixels; 100 units of a picture are one of the world.
    virtual void Draw(Painter& painter, const Flat& toWindow) = 0;

    // How far from its object it may show something, in units of the world. While all of that is out of sight, it isn't
    // asked to draw.
    virtual float Reach() const { return std::numeric_limits<float>::infinity(); }

    void OnActivated() override;
    void OnDeactivated() override;

    FIELDS_OF(Component, layer, order)

private:
    friend class World;
    uint32_t turn = 0;  // who was there first
    size_t index = 0;   // in the world's list
};

}  // namespace engine
