#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The shovel is dragged from here onto the board; a tap tells how.
class ShovelButton : public Component, public PressHandler, public DragHandler {
public:
    void OnRemoveItemButtonClick();
    void OnPointerDown(const Pointer& pointer) override;
    void OnPointerUp(const Pointer& pointer) override;
    void OnDragStart(const Pointer& pointer) override;
    void OnDrag(const Pointer&) override {}
    void OnDragEnd(const Pointer&) override {}

    FIELDS_OF(Component)
    OPERATIONS(OnRemoveItemButtonClick)
};

}  // namespace com::brenk::merge_game
