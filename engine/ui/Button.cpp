#include "engine/ui/Button.h"

#include <algorithm>

#include "engine/app/Clock.h"
#include "engine/sound/Sounds.h"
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

void Button::OnPointerDown(const Pointer&) { isPressed = CanBeUsed(); }
void Button::OnPointerUp(const Pointer&) { isPressed = false; }

void Button::OnPointerClick(const Pointer&) {
    if (!CanBeUsed()) return;
    Sounds::Play(sound);
    click();
}

void Button::OnFrame() {
    const float step = Clock::RealPart(0.08f);
    dipped = isPressed ? std::min(1.f, dipped + step) : std::max(0.f, dipped - step);
}

void Button::OnDeactivated() {
    Control::OnDeactivated();
    isPressed = false;
    dipped = 0;
}

}  // namespace engine
