#include "game/events/timed/leaderboard/LeaderBoardButton.h"

#include "game/events/timed/leaderboard/LeaderBoardRewardProgressData.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardButton)

void LeaderBoardButton::SetButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress) {
    eventID = progress->eventId;
}

void LeaderBoardButton::SetRankNumber(int rank, bool isUnlockLeaderboard) {
    rankNum->text = isUnlockLeaderboard ? Text(rank + 1) : " ";
}

}  // namespace com::brenk::merge_game
