#include "game/events/timed/leaderboard/LeaderBoardManager.h"

#include "game/events/timed/EventPoints.h"

namespace com::brenk::merge_game {

void LeaderBoardManager::OnCreated() {
    Manager::OnCreated();
    deeds.Listen({this, &LeaderBoardManager::UpdateEventPoint});
}

void LeaderBoardManager::UpdateEventPoint(const Deed& deed) {
    if (!BehavioursOf(deed.what).empty()) NotBuiltYet("LeaderBoardManager::UpdateEventPoint");
}

}  // namespace com::brenk::merge_game
