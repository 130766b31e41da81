#include "game/events/timed/leaderboard/LeaderBoardManager.h"

namespace com::brenk::merge_game {

void LeaderBoardManager::UpdateEventPoint(int, int, BaseCell&, const std::vector<EventBehaviourType>&) {
    NotBuiltYet("LeaderBoardManager::UpdateEventPoint");
}

void LeaderBoardManager::UpdateEventPoint(int, BaseCell&, const std::vector<EventBehaviourType>&) {
    NotBuiltYet("LeaderBoardManager::UpdateEventPoint");
}

}  // namespace com::brenk::merge_game
