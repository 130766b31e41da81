#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Its button gives way under the finger, and springs back when it is clicked. Only its looks do: where it can be
// touched stays the same, and its object's scale is free for other motions.
class ButtonClickAnimation : public Component, public PressHandler {
public:
    void OnCreated() override;
    void OnPointerDown(const Pointer&) override;
    void OnPointerUp(const Pointer&) override;
    void OnDeactivated() override;
    void ClickAnimation();

    FIELDS_OF(Component)
    OPERATIONS(ClickAnimation)

private:
    Ref<Button> button;
};

}  // namespace com::brenk::merge_game
