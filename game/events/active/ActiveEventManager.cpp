#include "game/events/active/ActiveEventManager.h"

#include "game/events/active/ActiveEventHelper.h"
#include "game/goals/tutorial/TutorialManager.h"

namespace com::brenk::merge_game {

void ActiveEventManager::AddPoint(vec3, int, int) { NotBuiltYet("ActiveEventManager::AddPoint"); }

// All events open together.
bool ActiveEventManager::CanEventShowInTravel(const std::string&) {
    return Ask(&ActiveEventHelper::CanActiveEventStart) && TutorialManager::IsOver();
}

}  // namespace com::brenk::merge_game
