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
    IgnoreSecondTap(seenFor, Touches::PointerPosition());
}

void Button::IgnoreSecondTap(float seconds, vec2 firstAt) {
    if (seconds <= 0) return;
    hearsFrom = Clock::RealTime() + seconds;
    firstTap = firstAt;
}

// What counts is when the finger came down: it may rest there for a while.
bool Button::IsSecondTap(const Pointer& pointer) const {
    constexpr float kOnePlace = 0.1f;  // of the window's diagonal: 15 mm on a 6-inch phone
    return pointer.pressedTime < hearsFrom &&
           glm::distance(pointer.pressedAt, firstTap) < kOnePlace * glm::length(Screen::Size());
}

void Button::OnPointerClick(const Pointer& pointer) {
    if (!CanBeUsed() || IsSecondTap(pointer)) return;
    IgnoreSecondTap(restsFor, pointer.pressedAt);
    click();
}

}  // namespace engine
