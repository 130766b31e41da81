/*
 * Shows one tournament on its button, looking the event up by number each time, so that a button
 * whose event is not found does without logo, countdown and click.
 */
#include "game/events/timed/leaderboard/LeaderBoardButton.h"

#include "game/events/timed/leaderboard/LeaderBoardManager.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardButton)

void LeaderBoardButton::SetButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress) {
    eventID = progress->eventId;
    Bind(Text(eventID), progress);
    const auto* event = Ask(&LeaderBoardManager::GetEvent, eventID);
    if (!event) return;
    logo->picture = event->About().logoImage;
    CountDownWith(event->Dates());
}

void LeaderBoardButton::SetRankNumber(int rank, bool isUnlockLeaderboard) {
    // The label's parent is switched, so whatever else hangs under it appears and vanishes with
    // the number.
    rankNum->object.Parent()->SetActive(isUnlockLeaderboard);
    rankNum->text = Text(rank + 1);
}

StarEventButton::Way LeaderBoardButton::WayOf(int stars) const {
    const auto* event = Ask(&LeaderBoardManager::GetEvent, eventID);
    const int toJoin = event ? event->PointsToJoin() : 0;
    // Also the way out when the event is not found: `toJoin` is then 0 and must not become the
    // divisor. Below the limit, 20 stars of 50 give "20/50" and 0.4.
    if (stars >= toJoin) return {Grouped(stars), 1};
    return {Text(stars, "/", toJoin), float(stars) / float(toJoin)};
}

void LeaderBoardButton::OnButtonClick() {
    if (auto* event = Ask(&LeaderBoardManager::GetEvent, eventID)) event->OnButtonClick();
}

}  // namespace com::brenk::merge_game
