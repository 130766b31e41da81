#include "game/core/ui/EventSystemHelper.h"

#include "game/board/input/InputManager.h"

namespace com::brenk::merge_game {

REGISTER(EventSystemHelper)

void EventSystemHelper::SetIntractable(bool intractable) {
    EventSystem::SetInputOn(intractable);
    InputManager::StopInteraction = !intractable;
}

bool EventSystemHelper::IsPointerOverUIObject() { return EventSystem::IsPointerOverUI(); }

}  // namespace com::brenk::merge_game
