#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Makes a collider as large as a rectangle, less the offsets. `fixHeight` and `fixWidth` keep the collider's own.
class ColliderSizeFixer : public Component {
public:
    void OnStarted() override;

    FIELDS_OF(Component, rectTransform, boxCollider, fixHeight, fixWidth, heightOffset, widthOffSet)

private:
    Ref<Rect> rectTransform;
    Ref<BoxCollider> boxCollider;
    bool fixHeight = false;
    bool fixWidth = false;
    float heightOffset = 0;
    float widthOffSet = 0;
};

// What content makes happen when a finger comes over the collider beside it, and when it leaves that.
class CollierEnterExitEvent : public Component, public PointerTarget {
public:
    AuthoredEvent onMouseEnter;
    AuthoredEvent onMouseExit;

    void OnEnter() override { onMouseEnter(); }
    void OnLeave() override { onMouseExit(); }

    FIELDS_OF(Component, onMouseEnter, onMouseExit)
};

}  // namespace com::brenk::merge_game
