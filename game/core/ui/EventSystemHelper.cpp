/*
 * Input is on only while the switch is on and nobody holds the hands. The two are kept apart:
 * after two takes and one return the count is 1, and SetIntractable(true) doesn't bring input
 * back.
 */
#include "game/core/ui/EventSystemHelper.h"

namespace com::brenk::merge_game {

REGISTER(EventSystemHelper)

void EventSystemHelper::SetIntractable(bool intractable) {
    isOn = intractable;
    Apply();
}

void EventSystemHelper::TakeHands(int by) {
    handsTaken += by;
    Apply();
}

void EventSystemHelper::Apply() { EventSystem::SetInputOn(isOn && handsTaken == 0); }

bool EventSystemHelper::IsPointerOverUIObject() { return EventSystem::IsPointerOverUI(); }

}  // namespace com::brenk::merge_game
