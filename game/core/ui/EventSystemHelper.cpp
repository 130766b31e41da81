#include "game/core/ui/EventSystemHelper.h"

namespace com::brenk::merge_game {

REGISTER(EventSystemHelper)

void EventSystemHelper::SetIntractable(bool intractable) { EventSystem::SetInputOn(intractable); }

bool EventSystemHelper::IsPointerOverUIObject() { return EventSystem::IsPointerOverUI(); }

}  // namespace com::brenk::merge_game
