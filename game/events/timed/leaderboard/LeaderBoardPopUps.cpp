/*
 * Fills and animates the windows that tell of a tournament's start, its rewards and the floors.
 * Windows that get their content from a caller pack it into a `fill` function and hand that to
 * BaseView::Show together with themselves; the list of floors asks LeaderBoardManager instead.
 * Steps that need the window on screen, such as the closed chest or the move between floors, hang
 * on OnShowStart and OnHideStart.
 */
#include "game/events/timed/leaderboard/LeaderBoardPopUps.h"

#include "game/core/sound/SoundManager.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/presentation/effects/Give.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardInfoPopUp)
REGISTER(LeaderBoardParticipationReward)
REGISTER(LeaderBoardRewardPopup)
REGISTER(LeaderBoardLeaugeView)
REGISTER(LeaderBoardLeaugeChangeView)
REGISTER(LeaderBoardLeaugeInfoView)
REGISTER(LeaderBoardLeaugeInfoViewSlot)

void LeaderBoardInfoPopUp::Show(const std::string& eventName, DateTime begins) {
    // Captures copies, so it does not depend on the caller's string still being there when it
    // runs.
    const auto fill = [=, this] {
        titleText->SetTerm(eventName);
        timer->ShowUntil(begins);
    };
    Show({this, fill});
}

// --- What it brought ---

void LeaderBoardParticipationReward::Show(const LeaderBoardRankRewardDataConfig& reward, const Rewards& things) {
    const auto fill = [=, this] {
        // Kept together with the cards, since OnHideStart lets these amounts fly from the cards
        // shown here.
        shown = reward;
        presents->Show(shown.Amounts(), things);
    };
    Show({this, fill});
}

void LeaderBoardParticipationReward::OnHideStart() {
    BaseView::OnHideStart();
    // Only the amounts fly; the other things are just shown on their cards.
    for (const auto& [what, amount] : shown.Amounts()) Fly(what, amount, presents->CardOf(what));
}

void LeaderBoardRewardPopup::ShowView(int rankIndex, const LeaderBoardRankRewardDataConfig& reward,
                                      const Rewards& things) {
    rank = rankIndex;
    Show(reward, things);
}

void LeaderBoardRewardPopup::OnShowStart() {
    BaseView::OnShowStart();
    place->SetParameter(0, Text(rank + 1));
    // Places beyond the list share its last picture: with 4 chests, rank 7 takes index 3. The
    // check for empty also keeps size() - 1 from wrapping around.
    if (!chests.empty()) chest->picture = chests[std::min(size_t(rank), chests.size() - 1)];
    // Back to the closed chest, as an earlier showing may have left it open. The claim button
    // comes only once the chest has been tapped.
    presents->object.SetActive(false);
    burst->SetActive(false);
    claimButton->SetActive(false);
    openButton->SetActive(true);
}

void LeaderBoardRewardPopup::OnChestOpenButtonTap() {
    openButton->SetActive(false);
    if (!openChests.empty()) chest->picture = openChests[std::min(size_t(rank), openChests.size() - 1)];
    PunchScale(chest, vec3(0.2f), 0.5f, 3);
    SoundManager::Play(SFXType::Chest);
    burst->SetActive(true);
    presents->object.SetActive(true);
    presents->PopUp();
    claimButton->SetActive(true);
}

// --- Floors ---

void LeaderBoardLeaugeView::Show(const LeaderBoardLeaugeConfig& leauge) {
    icon->picture = leauge.icon;
    title->SetTerm(leauge.name);
}

// `leauge` is the floor before the change: with 2 and floorsUp 1 the window goes from floor 2 to
// 3. Both configs are copied into `fill`, so `data` is not needed later.
void LeaderBoardLeaugeChangeView::ShowView(int floorsUp, int leauge, const LeaderBoardDataAsset& data) {
    const bool isHighest = leauge >= data.TotalLeauge();
    const auto fill = [=, this, from = data.GetLeaderBoardConfig(leauge),
                       to = data.GetLeaderBoardConfig(leauge + floorsUp)] {
        up = floorsUp;
        titleText->SetTerm(up > 0 ? "League Up" : up < 0 ? "League Down" : "League Retained");
        descriptionText->SetTerm(
            up > 0      ? "Congratulations! You moved to a higher League! You will get better rewards in next Tourney!"
            : up < 0    ? "You did well, but the competition was fierce! Let's get to the top in next Tourney!"
            : isHighest ? "Congratulations! You've proved yourself to be the best of the best! Try to stay at the top "
                          "in next Tourney!"
                        : "You've retained your league! Compete in next Tourney to get another chance to League Up!");
        previousLeauge->Show(from);
        currentLeauge->Show(to);
    };
    Show({this, fill});
}

void LeaderBoardLeaugeChangeView::OnShowStart() {
    BaseView::OnShowStart();
    Start(Move());
}

// Up or down the stairs: the floor on which one was goes the other way.
Routine LeaderBoardLeaugeChangeView::Move() {
    constexpr float kStairs = 260, kUntilMoving = 0.9f, kMoving = 0.7f;
    auto& from = *Rect::Of(previousLeauge->object);
    auto& to = *Rect::Of(currentLeauge->object);
    // Both signs meet at the height of the new one, which is not changed by the move.
    const vec2 middle{0, to.Position().y};
    from.SetPosition(middle);
    // A former move has left this sign shrunk and off to the side.
    previousLeauge->object.SetLocalScale(vec3(1));
    previousLeauge->object.SetActive(up != 0);
    currentLeauge->object.SetActive(up == 0);
    co_await Seconds(kUntilMoving);
    // Without a change only the current sign is seen, and it just bounces on the spot.
    if (up == 0) co_return void(PunchScale(currentLeauge, vec3(0.2f), kMoving, 3));
    Sounds::Play(up > 0 ? "LeagueUp" : "LeagueDown");
    // For up = 1 the old sign goes to x = -260 while the new one comes from 260 to 0; for up = -1
    // the sides are swapped.
    SlideTo(from, middle - vec2(up * kStairs, 0), kMoving);
    ScaleTo(from, 0.6f, kMoving);
    to.SetPosition(middle + vec2(up * kStairs, 0));
    // Shown only after it was put at its start, or it would flash in the middle first.
    currentLeauge->object.SetActive(true);
    SlideTo(to, middle, kMoving);
}

void LeaderBoardLeaugeInfoView::OnShowStart() {
    BaseView::OnShowStart();
    const auto* data = LeaderBoardManager::Instance->Data();
    const int current = LeaderBoardManager::Instance->CurrentLeauge();
    floors->Clear();
    // Inclusive, because TotalLeauge() is the index of the highest floor.
    for (int leauge = 0; leauge <= data->TotalLeauge(); ++leauge) {
        auto& slot = floors->Add<LeaderBoardLeaugeInfoViewSlot>();
        slot.Show(data->GetLeaderBoardConfig(leauge));
        slot.Mark(leauge == current);
    }
    // Scrolls to the player's floor as a share of the list: floor 2 of 0 to 4 gives 0.5. The max
    // avoids dividing by zero when there is only one floor.
    floors->SetPosition({float(current) / float(std::max(data->TotalLeauge(), 1)), 0});
}

void LeaderBoardLeaugeInfoViewSlot::Mark(bool isCurrent) {
    partical->SetActive(isCurrent);
    currentLeaugeText->SetActive(isCurrent);
}

}  // namespace com::brenk::merge_game
