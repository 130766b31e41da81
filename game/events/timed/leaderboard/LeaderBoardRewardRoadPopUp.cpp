/*
 * Draws the road of a tournament through the base class and the list of its players below. SetView
 * builds the list anew each time, and SetPlayerSlots remembers the player's own row in
 * `userPlayerInfoView`. The scrolling and OnFrame both rely on that row; while it is null there is
 * no scrolling and the pinned copy stays hidden. A tap on a chest goes from its row up to this
 * window, which shows the prize beside it.
 */
#include "game/events/timed/leaderboard/LeaderBoardRewardRoadPopUp.h"

#include "game/core/views/GameplayUIManager.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardPlayerInfoView)
REGISTER(LeaderBoardRewardRoadPopUp)

// --- One who takes part ---

void LeaderBoardPlayerInfoView::SetRewardSlots(int newRank, const LeaderBoardPlayer& player,
                                               const std::string& zoneTerm) {
    rank = newRank;
    // Ranks count from 0. With three medals, rank 2 still gets a picture and rank 3 shows the
    // number 4.
    const bool hasMedal = rank < int(rankImages.size());
    // The label's parent is switched, so whatever frames the heading disappears with it.
    zone->object.Parent()->SetActive(!zoneTerm.empty());
    zone->SetTerm(zoneTerm);
    profilePic->picture = player.picture;
    playerName->text = player.name;
    if (player.isSeasonalPassBuy) playerName->color = dressedUp;
    playerPoint->text = Grouped(player.points);
    playerRankText->text = hasMedal ? "" : Text(rank + 1);
    rankImage->object.SetActive(hasMedal);
    if (hasMedal) rankImage->picture = rankImages[size_t(rank)];
    boxPic->object.SetActive(LeaderBoardLeaugeConfig::HasChest(rank));
    if (!giftBoxImages.empty()) boxPic->picture = giftBoxImages[std::min(size_t(rank), giftBoxImages.size() - 1)];
    yellowBg->object.SetActive(player.isUserPlayer);
}

void LeaderBoardPlayerInfoView::OnBoxButtonClick() {
    // Finds the window among the row's parents, so a row has to be placed somewhere under it.
    object.NeedAbove<LeaderBoardRewardRoadPopUp>().ShowPrize(rank, boxPic->object);
}

// --- All of them ---

void LeaderBoardRewardRoadPopUp::Init() {
    RewardRoadPopUp::Init();
    // The prize stands at the height of one chest and does not move with the list, so scrolling
    // puts it away.
    players->onChange.Add({this, [this](vec2) { HidePrize(); }});
}

void LeaderBoardRewardRoadPopUp::SetView() {
    RewardRoadPopUp::SetView();
    // After the base's SetView, so that this text replaces whatever was put on the bar there.
    if (StarEvent().Progress().IsReachMaxLevel())
        fillBarText->text = MergeLocalization::GetTranslate("you have reached maximum points");
    const LeaderBoardEvent& tournament = Tournament();
    leauge->Show(tournament.Leauge());
    closeStateText->SetTerm(tournament.About().eventDiscription);
    leaderBoardCloseState->SetActive(!tournament.IsUserParticipants());
    leaderBoardOpenState->SetActive(tournament.IsUserParticipants());
    dressedUpHint->SetActive(Ask(&SeasonalEventManager::IsSeasonalEventRunning));
    HidePrize();
    SetPlayerSlots();
}

void LeaderBoardRewardRoadPopUp::SetPlayerSlots() {
    players->Clear();
    // Forgotten together with the cleared rows, also when the return below leaves the list empty.
    userPlayerInfoView = nullptr;
    if (!Tournament().IsUserParticipants()) return;
    static const OrderedMap<int, std::string> kZones{{1, "race up"}, {0, "race stay"}, {-1, "race down"}};
    // 2 is no real zone, so the first row always differs from it and gets a heading.
    int rank = 0, zone = 2;
    for (const LeaderBoardPlayer& player : Tournament().GetLeaderBoardPlayer()) {
        const int up = Tournament().FloorsUp(rank);
        auto& row = players->Add<LeaderBoardPlayerInfoView>();
        // exchange returns the zone of the row before. For FloorsUp 1, 1, 0 the headings are "race
        // up", none, "race stay".
        row.SetRewardSlots(rank, player, std::exchange(zone, up) == up ? "" : kZones.Get(up));
        if (player.isUserPlayer) {
            userPlayerInfoView = row;
            ownRow->SetRewardSlots(rank, player, "");
        }
        ++rank;
    }
}

void LeaderBoardRewardRoadPopUp::OnViewShowDone() {
    RewardRoadPopUp::OnViewShowDone();
    if (userPlayerInfoView) scrollingToPlayer.Restart(ScrollToPlayer());
}

// Scrolls from the first places down to the player's.
Routine LeaderBoardRewardRoadPopUp::ScrollToPlayer() {
    const float hidden = players->content->Size().y - players->viewport->Size().y;
    const float above = -players->content->object.ToLocal(userPlayerInfoView->object.Position()).y;
    // 1 is the top of the list and 0 its end. With 1000 of content in a window of 400, 600 are
    // hidden; a row 500 down gives 1 - (500 - 200) / 600 = 0.5, which centers it. A list that fits
    // stays at 1.
    const float place = hidden > 0 ? 1 - std::clamp((above - players->viewport->Size().y / 2) / hidden, 0.f, 1.f) : 1;
    co_await Progress(1, [=, this](float part) {
        players->SetPosition({0, std::lerp(1.f, place, Curve(Ease::OutCubic)(std::min(part, 1.f)))});
    });
}

void LeaderBoardRewardRoadPopUp::OnFrame() {
    if (!userPlayerInfoView) return ownRow->object.SetActive(false);
    const Rect& window = *players->viewport;
    const float half = Rect::Of(ownRow->object)->Size().y / 2;
    vec3 place = window.object.ToLocal(userPlayerInfoView->Strip().Position());
    // In a window from -200 to 200 with half = 30, a row at -250 is held at -170 and the copy is
    // shown; one at 50 stays unchanged, so the copy hides. The window must be at least as high as
    // the row, or the clamp's bounds would cross.
    const float inSight = std::clamp(place.y, window.Min().y + half, window.Max().y - half);
    ownRow->object.SetActive(inSight != place.y);
    place.y = inSight;
    ownRow->object.SetPosition(window.object.ToWorld(place));
}

// --- What waits for them ---

void LeaderBoardRewardRoadPopUp::ShowPrize(int rank, const GameObject& box) {
    // The prizes are those of the floor on which this tournament is played, not of the player's
    // present floor.
    const LeaderBoardRankRewardDataConfig reward = Tournament().Leauge().GetRankReward(rank);
    presents->Show(reward.Amounts(), reward.rewardData.GetRewards());
    prize->SetActive(true);
    // Only the height follows the chest.
    prize->SetPosition({prize->Position().x, box.Position().y, prize->Position().z});
}

void LeaderBoardRewardRoadPopUp::OnLeaugeButtonClick() {
    GameplayUIManager::Instance->ShowView<LeaderBoardLeaugeInfoView>();
}

}  // namespace com::brenk::merge_game
