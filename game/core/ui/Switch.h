#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Something that is on or off; a tap changes it, and then calls `click`.
class Switch : public Button {
public:
    bool isOn = false;

    void Turn(bool toOn);

    void OnStarted() override { Pose(isOn); }
    void OnPointerClick(const Pointer& pointer) override;

    FIELDS_OF(Button, isOn, knob, lit)

private:
    void Pose(float part);

    Ref<Rect> knob;
    Ref<Image> lit;  // the ground of one that is on
    Tween slide;
};

}  // namespace com::brenk::merge_game
