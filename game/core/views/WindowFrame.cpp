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
    if (growsWith) Rect::Of(object)->SetSize(growsWith->Size() + margin);
    const vec3 scale(share * WholeSize(), object.LocalScale().z);
    if (object.LocalScale() != scale) object.SetLocalScale(scale);
}

float WindowFrame::WholeSize() const {
    const vec2 room = Rect::Of(*object.Parent())->Size();
    const Rect& rect = *Rect::Of(object);
    const vec2 fitting = room / (rect.Size() + 2.f * vec2(beside, kRibbon + std::abs(rect.Position().y)));
    return std::min({fitting.x, fitting.y, std::clamp(room.y / room.x, 1.f, kLargest)});
}

}  // namespace com::brenk::merge_game
