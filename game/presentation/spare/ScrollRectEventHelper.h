#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Selects its object when it is pressed, so that the board doesn't move while a list is scrolled.
class ScrollRectEventHelper : public Component, public PressHandler {
public:
    void OnPointerDown(const Pointer&) override { EventSystem::Select(&object); }
    void OnPointerUp(const Pointer&) override {}

    FIELDS_OF(Component)
};

}  // namespace com::brenk::merge_game
