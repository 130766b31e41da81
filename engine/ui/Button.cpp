#include "engine/ui/Button.h"

#include "engine/app/Clock.h"
#include "engine/pictures/Screen.h"
#include "engine/touch/Touches.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Group.h"

namespace engine {

REGISTER(Control)
REGISTER(Button)

bool Control::CanBeUsed() const {
    if (!isInteractable) return false;
    for (const GameObject* at = &object; at; at = at->Parent())
        if (const Group* group = at->Get<Group>(); group && !group->isInteractable) return false;
    return true;
}

void Control::OnDeactivated() {
    Part::OnDeactivated();
    if (EventSystem::Selected() == &object) EventSystem::Select(nullptr);
}

void Button::OnActivated() {
    Control::OnActivated();
    Pause(seenFor, Touches::PointerPosition());
}

void Button::Pause(float seconds, vec2 tappedAt) {
    if (seconds <= 0) return;
    pause = seconds;
    hearsFrom = Clock::RealTime() + seconds;
    lastTap = tappedAt;
}

// What counts is when the finger came down: it may rest there for a while. Each tap there makes the pause longer, also
// while the button can't be touched yet: whoever goes on tapping hasn't looked.
bool Button::IsPausedFor(const Pointer& pointer) const {
    constexpr float kOnePlace = 0.05f;  // of the window's diagonal: 8 mm on a 6-inch phone
    const auto isThere = [&](vec2 place) {
        return glm::distance(place, lastTap) < kOnePlace * glm::length(Screen::Size());
    };
    double until = hearsFrom;
    for (const QuickTap& tap : Touches::QuickTaps())
        if (tap.time < std::min(until, pointer.pressedTime) && isThere(tap.place))
            until = std::max(until, tap.time + pause);
    return pointer.pressedTime < until && isThere(pointer.pressedAt);
}

void Button::OnPointerClick(const Pointer& pointer) {
    if (!CanBeUsed()) return;
    constexpr float kNextTry = 0.5f;  // seconds: a tap after such a pause means the button
    if (IsPausedFor(pointer)) return Pause(std::min(pause, kNextTry), pointer.pressedAt);
    Pause(restsFor, pointer.pressedAt);
    click();
}

}  // namespace engine
