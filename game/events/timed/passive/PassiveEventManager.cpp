#include "game/events/timed/passive/PassiveEventManager.h"

namespace com::brenk::merge_game {

void PassiveEventManager::UpdateEventPoint(int, int, BaseCell&, const std::vector<EventBehaviourType>&) {
    NotBuiltYet("PassiveEventManager::UpdateEventPoint");
}

void PassiveEventManager::UpdateEventPoint(int, BaseCell&, const std::vector<EventBehaviourType>&) {
    NotBuiltYet("PassiveEventManager::UpdateEventPoint");
}

}  // namespace com::brenk::merge_game
