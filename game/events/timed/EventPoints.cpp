#include "game/events/timed/EventPoints.h"

#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/passive/PassiveEventManager.h"

namespace com::brenk::merge_game {

void TellEvents(int itemId, int level, BaseCell& cell, const std::vector<EventBehaviourType>& actions) {
    if (auto* stars = PassiveEventManager::Instance.Get()) stars->UpdateEventPoint(itemId, level, cell, actions);
    if (auto* players = LeaderBoardManager::Instance.Get()) players->UpdateEventPoint(itemId, level, cell, actions);
}

void TellEvents(int energy, BaseCell& cell, EventBehaviourType action) {
    if (auto* stars = PassiveEventManager::Instance.Get()) stars->UpdateEventPoint(energy, cell, {action});
    if (auto* players = LeaderBoardManager::Instance.Get()) players->UpdateEventPoint(energy, cell, {action});
}

}  // namespace com::brenk::merge_game
