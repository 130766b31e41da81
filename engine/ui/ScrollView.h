#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Rect.h"

namespace engine {

enum class ScrollMovement { Elastic, Clamped };

// Moves a content larger than its window under the finger. The content stands right below the viewport; give the
// viewport a `Mask`.
class ScrollView : public Control, public DragHandler {
public:
    Ref<Rect> viewport;
    Ref<Rect> content;
    bool isHorizontal = false;
    bool isVertical = true;
    ScrollMovement movement = ScrollMovement::Elastic;
    Listeners<vec2> onChange;  // is told the position

    // Horizontally 0 is the start and 1 the end, vertically 1 is the top and 0 the bottom. A position past the ends can
    // be set: the view then moves back by itself.
    vec2 Position() const;
    void SetPosition(vec2 position);
    void StopMoving() { speed = vec2(0); }
    virtual bool Turn(float pixels);  // by the mouse wheel, back to the start; false: nothing is hidden

    void OnDragStart(const Pointer& pointer) override;
    void OnDrag(const Pointer& pointer) override;
    void OnDragEnd(const Pointer& pointer) override;
    void OnFrame() override;
    void OnDeactivated() override;

    FIELDS_OF(Control, viewport, content, isHorizontal, isVertical, movement)

private:
    vec2 Hidden() const;    // how much larger the content is
    vec2 Scrolled() const;  // how far its bottom left lies beyond that of the viewport
    vec2 Beyond() const;    // how far it was pulled past its ends
    void MoveBy(vec2 way);

    vec2 speed{0};
    vec2 grabbedAt{0};  // where the finger and the content were at the start of the drag
    vec2 scrolledThen{0};
    double movedAt = 0;
    bool isDragged = false;
    vec2 toldPosition{-1000};
};

}  // namespace engine
