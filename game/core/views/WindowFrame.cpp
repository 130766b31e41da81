/*
 * Passes taps on to the window above and scales the frame to its parent's room, as Grow multiplies
 * the opening share by WholeSize.
 */
#include "game/core/views/WindowFrame.h"

#include "game/core/views/BaseView.h"

namespace com::brenk::merge_game {

REGISTER(WindowFrame)

namespace {
constexpr float kLargest = 1.5f;
constexpr float kRibbon = 50;  // stands out above
}  // namespace

void WindowFrame::Close() {
    if (auto* window = object.GetAbove<BaseView>()) window->Hide();
}

void WindowFrame::TapBeside() {
    if (auto* window = object.GetAbove<BaseView>()) window->OnBackgroundClick();
}

void WindowFrame::Grow(vec2 newShare) {
    share = newShare;
    // Comes before WholeSize, which divides by this size.
    if (growsWith) Rect::Of(object)->SetSize(growsWith->Size() + margin);
    const vec3 scale(share * WholeSize(), object.LocalScale().z);
    if (object.LocalScale() != scale) object.SetLocalScale(scale);
}

void WindowFrame::StandAbove(float newFloor) {
    if (std::exchange(floor, newFloor) == newFloor) return;
    // A floor of 0.2 puts the middle at 0.6, halfway between floor and top.
    const vec2 middle(0.5f, (1 + floor) / 2);
    Rect::Of(object)->SetAnchors(middle, middle);
}

float WindowFrame::WholeSize() const {
    const vec2 room = Rect::Of(*object.Parent())->Size();
    const Rect& rect = *Rect::Of(object);
    // With room 1080x1920, a rect of 600x800 at height 0 and no floor, this gives 1080/660 = 1.64
    // and 1920/900 = 2.13, so the cap of 1.5 decides.
    const vec2 fitting =
        room * vec2(1, 1 - floor) / (rect.Size() + 2.f * vec2(beside, kRibbon + std::abs(rect.Position().y)));
    return std::min({fitting.x, fitting.y, std::clamp(room.y / room.x, 1.f, kLargest)});
}

}  // namespace com::brenk::merge_game
