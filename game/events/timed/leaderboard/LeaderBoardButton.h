#pragma once

#include "game/events/EventButton.h"

namespace com::brenk::merge_game {

struct LeaderBoardRewardProgressData;

// Shows where the player stands in a tournament.
class LeaderBoardButton : public EventButton {
public:
    int eventID = 0;

    void SetButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress);
    void SetNotifyIcon(bool canShowArrow, bool isShowRedNotification) { Call(canShowArrow, isShowRedNotification, 5); }
    void SetRankNumber(int rank, bool isUnlockLeaderboard);  // the rank counts from 0

    FIELDS_OF(EventButton, rankNum)

private:
    Ref<Label> rankNum;
};

}  // namespace com::brenk::merge_game
