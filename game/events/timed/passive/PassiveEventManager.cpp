#include "game/events/timed/passive/PassiveEventManager.h"

#include "game/events/timed/EventPoints.h"

namespace com::brenk::merge_game {

void PassiveEventManager::OnCreated() {
    Manager::OnCreated();
    deeds.Listen({this, &PassiveEventManager::UpdateEventPoint});
}

void PassiveEventManager::UpdateEventPoint(const Deed& deed) {
    if (!BehavioursOf(deed.what).empty()) NotBuiltYet("PassiveEventManager::UpdateEventPoint");
}

}  // namespace com::brenk::merge_game
