#pragma once

#include "game/events/road/StarEventButton.h"

namespace com::brenk::merge_game {

class LeaderBoardRewardProgressData;

// A tournament: first how many stars the player needs to take part, then how many he has, and his place.
class LeaderBoardButton : public StarEventButton {
public:
    int eventID = 0;

    void SetButton(const std::shared_ptr<LeaderBoardRewardProgressData>& progress);
    void SetNotifyIcon(bool canShowArrow, bool isShowRedNotification) { Call(canShowArrow, isShowRedNotification, 5); }
    void SetRankNumber(int rank, bool isUnlockLeaderboard);  // the rank counts from 0
    void OnButtonClick();

    FIELDS_OF(StarEventButton, rankNum)
    OPERATIONS(OnButtonClick)

protected:
    Way WayOf(int stars) const override;

private:
    Ref<Label> rankNum;
};

}  // namespace com::brenk::merge_game
