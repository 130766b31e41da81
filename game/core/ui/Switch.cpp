/*
 * Changes the state at once and lets the knob and the lit ground slide after it. Turning to the
 * state it already has does nothing.
 */
#include "game/core/ui/Switch.h"

namespace com::brenk::merge_game {

REGISTER(Switch)

void Switch::Turn(bool toOn) {
    if (toOn == isOn) return;
    isOn = toOn;
    slide.Kill();
    slide = Count(this, !isOn, isOn, 0.15f, [this](float part) { Pose(part); }).InRealTime();
}

void Switch::OnPointerClick(const Pointer& pointer) {
    // Comes before the base class handles the tap, so that whoever `click` calls finds the new
    // state.
    if (CanBeUsed()) Turn(!isOn);
    Button::OnPointerClick(pointer);
}

void Switch::Pose(float part) {
    knob->PutAt({part, 0.5f});
    // The pivot moves along with the place, so the knob stays within its track at both ends.
    knob->SetPivot({part, 0.5f});
    lit->color.a = part;
}

}  // namespace com::brenk::merge_game
