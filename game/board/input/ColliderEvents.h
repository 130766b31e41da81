#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// What content makes happen at a quick click on the collider beside it: pressed, and let go within a tenth of a second.
//   "BoxCollider": { "size": [1, 1, 0] }, "ColliderClickEvent": { "clickEvent": "Shine" }
class ColliderClickEvent : public Component, public PointerTarget {
public:
    AuthoredEvent clickEvent;

    void OnPress() override;
    void OnRelease() override;

    FIELDS_OF(Component, clickEvent)

private:
    DelayedCall click;  // still possible while this waits
};

// The same for a finger that comes over the collider and leaves it.
class CollierEnterExitEvent : public Component, public PointerTarget {
public:
    AuthoredEvent onMouseEnter;
    AuthoredEvent onMouseExit;

    void OnEnter() override { onMouseEnter(); }
    void OnLeave() override { onMouseExit(); }

    FIELDS_OF(Component, onMouseEnter, onMouseExit)
};

// Makes a collider as large as a rectangle, less the offsets. What is fixed keeps the collider's own size.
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

}  // namespace com::brenk::merge_game
