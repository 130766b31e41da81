#pragma once

#include "engine/objects/Ref.h"

#include <glm/vec2.hpp>

namespace engine {

// The first touch, as UI objects are told of it. Points are window pixels, origin bottom left.
struct Pointer {
    glm::vec2 position;
    glm::vec2 movement;  // since the frame before
    glm::vec2 pressedAt;
    double pressedTime = 0;  // in real time
    bool isDragging = false;
};

// What the components of a UI object implement to be told. Each event goes to the touched object, or to the nearest
// above it with such a component; it comes while the component is active.

class PressHandler {
public:
    virtual void OnPointerDown(const Pointer& pointer) = 0;
    virtual void OnPointerUp(const Pointer& pointer) = 0;  // wherever the finger is lifted
};

class ClickHandler {  // pressed and released over the same object, without a drag
public:
    virtual void OnPointerClick(const Pointer& pointer) = 0;
};

class DragHandler {
public:
    virtual void OnDragStart(const Pointer& pointer) = 0;
    virtual void OnDrag(const Pointer& pointer) = 0;
    virtual void OnDragEnd(const Pointer& pointer) = 0;
};

}  // namespace engine
