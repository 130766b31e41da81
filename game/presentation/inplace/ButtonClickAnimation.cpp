/*
 * Turns presses and the button's own click into short tweens of its `shownScale`, timed in real
 * time. Without a button on the object, each handler does nothing.
 */
#include "game/presentation/inplace/ButtonClickAnimation.h"

namespace com::brenk::merge_game {

REGISTER(ButtonClickAnimation)

namespace {

constexpr float kPressed = 0.9f;  // how large a button looks under the finger

void Scale(Button& button, float to, float seconds, Curve curve = Ease::OutQuad) {
    ChangeTo(button, &Button::shownScale, to, seconds).With(curve).InRealTime();
}

}  // namespace

void ButtonClickAnimation::OnCreated() {
    button = object.Get<Button>();
    if (button) button->click.Add({this, &ButtonClickAnimation::ClickAnimation});
}

void ButtonClickAnimation::OnPointerDown(const Pointer&) {
    if (button && button->CanBeUsed()) Scale(*button, kPressed, 0.08f);
}

void ButtonClickAnimation::OnPointerUp(const Pointer&) {
    // `CanBeUsed` isn't asked here, so a button disabled while held still returns to full size.
    if (button) Scale(*button, 1, 0.08f);
}

void ButtonClickAnimation::ClickAnimation() {
    // Heights are shares of the way from 0.9 to 1: 1.4 gives 0.9 + 0.1 * 1.4 = 1.04, then 0.9
    // gives 0.99.
    static const Curve spring({{0, 0, 4}, {0.45f, 1.4f, 0}, {0.75f, 0.9f, 0}, {1, 1, 0}});
    if (!button) return;
    button->shownScale = kPressed;
    Scale(*button, 1, 0.15f, spring);
}

void ButtonClickAnimation::OnDeactivated() {
    if (button) Scale(*button, 1, 0);
}

}  // namespace com::brenk::merge_game
