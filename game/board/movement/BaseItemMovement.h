#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What a touch on the board can be: dragging an item, tapping a bubble, digging with the shovel. The first that accepts
// a touch gets the rest of it.
class BaseItemMovement : public Component {
public:
    LayerMask itemLayerMask;  // where it looks for what it picks
    LayerMask worldLayer{"Ground"};

    virtual bool ItemPick(vec3 position) { return (void)position, false; }
    virtual vec3 ItemDrag(vec3 position) { return (void)position, vec3(0); }  // where the dragged thing is
    virtual void ItemPut(vec3 position) { (void)position; }
    virtual void OnTouchCancel() {}
    virtual bool IsStaticItem() const { return false; }  // it can't be dragged, so the camera may follow the finger
    virtual bool IsUIMovement() const { return false; }  // it begins at a UI control

    // What lies under a point of the camera's plane.
    static bool GetRayHit(vec3 position, Hit& hit, const LayerMask& layers);

    FIELDS_OF(Component, itemLayerMask, worldLayer)
};

}  // namespace com::brenk::merge_game
