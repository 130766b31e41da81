#pragma once

#include "game/core/text/MergeLocalization.h"
#include "game/core/ui/PresentCards.h"
#include "game/core/ui/TimerPill.h"
#include "game/core/views/BaseView.h"
#include "game/events/timed/leaderboard/LeaderBoardData.h"

namespace com::brenk::merge_game {

// A tournament begins soon.
class LeaderBoardInfoPopUp : public BaseView {
public:
    using BaseView::Show;
    void Show(const std::string& eventName, DateTime begins);

    FIELDS_OF(BaseView, titleText, timer)

private:
    Ref<LocalizedLabel> titleText;
    Ref<TimerPill> timer;
};

// What a tournament has brought whoever took part. He has got it already; amounts fly to their counters as it closes.
class LeaderBoardParticipationReward : public BaseView {
public:
    using BaseView::Show;
    void Show(const LeaderBoardRankRewardDataConfig& reward, const Rewards& things);

    void OnHideStart() override;

    FIELDS_OF(BaseView, presents)

protected:
    Ref<PresentCards> presents;

private:
    LeaderBoardRankRewardDataConfig shown;
};

// What a tournament has brought one of the first ten, out of a chest that opens when it is tapped.
class LeaderBoardRewardPopup : public LeaderBoardParticipationReward {
public:
    void ShowView(int rankIndex, const LeaderBoardRankRewardDataConfig& reward, const Rewards& things);
    void OnChestOpenButtonTap();

    void OnShowStart() override;

    FIELDS_OF(LeaderBoardParticipationReward, chest, place, openButton, claimButton, burst, chests, openChests)
    OPERATIONS(OnChestOpenButtonTap)

private:
    Ref<Image> chest;
    Ref<LocalizedLabel> place;
    Ref<GameObject> openButton, claimButton;
    Ref<GameObject> burst;
    std::vector<Picture> chests, openChests;  // by place; the last one for all others
    int rank = 0;
};

// A floor as windows show it: its sign and its name.
class LeaderBoardLeaugeView : public Component {
public:
    void Show(const LeaderBoardLeaugeConfig& leauge);

    FIELDS_OF(Component, icon, title)

private:
    Ref<Image> icon;
    Ref<LocalizedLabel> title;
};

// The player goes up or down a floor, or stays where he is.
class LeaderBoardLeaugeChangeView : public BaseView {
public:
    void ShowView(int floorsUp, int leauge, const LeaderBoardDataAsset& data);

    void OnShowStart() override;

    FIELDS_OF(BaseView, titleText, descriptionText, previousLeauge, currentLeauge)

private:
    Routine Move();

    Ref<LocalizedLabel> titleText;
    Ref<LocalizedLabel> descriptionText;
    Ref<LeaderBoardLeaugeView> previousLeauge, currentLeauge;
    int up = 0;
};

// All floors, and on which one the player is.
class LeaderBoardLeaugeInfoView : public BaseView {
public:
    void OnShowStart() override;

    FIELDS_OF(BaseView, floors)

private:
    Ref<ScrollList> floors;
};

// One floor in the list of all.
class LeaderBoardLeaugeInfoViewSlot : public LeaderBoardLeaugeView {
public:
    void Mark(bool isCurrent);

    FIELDS_OF(LeaderBoardLeaugeView, partical, currentLeaugeText)

private:
    Ref<GameObject> partical;  // behind the one on which the player is
    Ref<GameObject> currentLeaugeText;
};

}  // namespace com::brenk::merge_game
