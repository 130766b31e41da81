#pragma once

#include "game/core/ui/PresentCards.h"
#include "game/events/road/RewardRoadPopUp.h"
#include "game/events/timed/leaderboard/LeaderBoardEvent.h"
#include "game/events/timed/leaderboard/LeaderBoardPopUps.h"

namespace com::brenk::merge_game {

// One who takes part: his place, what he has, and the chest that waits for the first ones.
class LeaderBoardPlayerInfoView : public Component {
public:
    // `zoneTerm` says what happens to all players of a zone. It stands over the first of them; the others have none.
    void SetRewardSlots(int newRank, const LeaderBoardPlayer& player, const std::string& zoneTerm);
    void OnBoxButtonClick();
    const GameObject& Strip() const { return *yellowBg->object.Parent(); }

    FIELDS_OF(Component, zone, profilePic, boxPic, rankImage, playerName, playerPoint, playerRankText, yellowBg,
              rankImages, giftBoxImages, dressedUp)
    OPERATIONS(OnBoxButtonClick)

private:
    Ref<LocalizedLabel> zone;
    Ref<Image> profilePic;
    Ref<Image> boxPic;
    Ref<Image> rankImage;  // the first three have a medal in place of a number
    Ref<Label> playerName, playerPoint, playerRankText;
    Ref<Image> yellowBg;  // behind the player
    std::vector<Picture> rankImages;
    std::vector<Picture> giftBoxImages;  // the last one for all others
    Color dressedUp;                     // for the names of those who have dressed up
    int rank = 0;
};

// The road of a tournament, and below it all who take part. The player's own row stays in sight.
class LeaderBoardRewardRoadPopUp : public RewardRoadPopUp {
public:
    void SetView() override;
    void ShowPrize(int rank, const GameObject& box);
    void HidePrize() { prize->SetActive(false); }
    void OnLeaugeButtonClick();

    void Init() override;
    void OnViewShowDone() override;
    void OnFrame() override;

    FIELDS_OF(RewardRoadPopUp, leauge, closeStateText, leaderBoardCloseState, leaderBoardOpenState, players, ownRow,
              prize, presents, dressedUpHint)
    OPERATIONS(HidePrize, OnLeaugeButtonClick)

private:
    const LeaderBoardEvent& Tournament() const { return dynamic_cast<LeaderBoardEvent&>(*event); }
    void SetPlayerSlots();
    Routine ScrollToPlayer();

    Ref<LeaderBoardLeaugeView> leauge;  // on which it is played
    Ref<LocalizedLabel> closeStateText;
    Ref<GameObject> leaderBoardCloseState, leaderBoardOpenState;  // before the player takes part, and then
    Ref<ScrollList> players;
    Ref<LeaderBoardPlayerInfoView> ownRow;  // over the list, while his own has gone behind its edge
    Ref<LeaderBoardPlayerInfoView> userPlayerInfoView;
    Ref<GameObject> prize;  // what is in a chest
    Ref<PresentCards> presents;
    Ref<GameObject> dressedUpHint;  // during a season
    RoutineRun scrollingToPlayer;
};

}  // namespace com::brenk::merge_game
