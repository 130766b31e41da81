#include "game/events/active/ActiveEventManager.h"

#include "game/goals/tutorial/TutorialManager.h"
#include "game/travel/ActiveEventHelper.h"

namespace com::brenk::merge_game {

std::string ActiveEventManager::GetEventName() const {
    NotBuiltYet("ActiveEventManager::GetEventName");
    return {};
}

void ActiveEventManager::AddPoint(vec3, int, int) { NotBuiltYet("ActiveEventManager::AddPoint"); }

// All events open together.
bool ActiveEventManager::CanEventShowInTravel(const std::string&) {
    return Ask(&ActiveEventHelper::CanActiveEventStart) && TutorialManager::IsOver();
}

}  // namespace com::brenk::merge_game
