#include "engine/ui/Button.h"

#include "engine/app/Clock.h"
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
    appearedAt = Clock::RealTime();
}

void Button::OnPointerClick(const Pointer&) {
    if (CanBeUsed() && Clock::RealTime() >= appearedAt + seenFor) click();
}

}  // namespace engine
