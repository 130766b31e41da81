/*
 * Runs one tournament from its announcement to its reward. `Init` loads the record and picks the
 * road, then hands over to the base class, whose hooks are filled in here. The others are restored
 * from the record and brought up to date, and earned points let the player join once he reaches
 * the limit. When time is up, the rank is saved and the road is queued to open again;
 * `OnEventEnds` then pays for that rank and moves the player between floors. The record is the
 * state that outlives a restart, so the steps that change it end in `SaveData`.
 */
#include "game/events/timed/leaderboard/LeaderBoardEvent.h"

#include <numeric>

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/text/MergeLocalization.h"
#include "game/core/views/GameplayUIManager.h"
#include "game/core/views/Greetings.h"
#include "game/events/EventButtons.h"
#include "game/events/timed/leaderboard/LeaderBoardManager.h"
#include "game/events/timed/leaderboard/LeaderBoardPopUps.h"
#include "game/events/timed/leaderboard/LeaderBoardRewardRoadPopUp.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"
#include "game/services/analytics/AnalyticsEventManager.h"
#include "game/services/profile/PlayerProfileManager.h"

namespace com::brenk::merge_game {

REGISTER(LeaderBoardEvent)

// --- Its record ---

std::shared_ptr<LeaderBoardRewardProgressData> LeaderBoardEvent::Load(int eventId) {
    auto progress = std::make_shared<LeaderBoardRewardProgressData>();
    if (!FromText(PlayerPrefbsHelper::GetString(SaveKey(eventId), ""), *progress)) {
        // A failed read may have filled some fields, so the record is made anew. Only here is the
        // kind of road chosen; once saved, it stays the same though a season begins or ends
        // meanwhile.
        progress = std::make_shared<LeaderBoardRewardProgressData>();
        if (Ask(&SeasonalEventManager::IsSeasonalEventRunning)) progress->rewardRoadType = RewardRoadType::WithSeasonal;
    }
    progress->eventId = eventId;
    return progress;
}

void LeaderBoardEvent::Forget(int eventId) { PlayerPrefbsHelper::DeleteKey(SaveKey(eventId)); }

bool LeaderBoardEvent::Concerns(const ScheduledEvent& when) {
    const auto progress = Load(when.eventID);
    // Either mark will do: the first is set when the player joins, the second when the tournament
    // begins for him. Once the rank's reward is given, the tournament no longer concerns him.
    const bool hasMetIt = progress->isFirstTimeStart || progress->isEventStartForGAEvent;
    return !progress->isLeaugeRewardGiven && when.Concerns(hasMetIt);
}

void LeaderBoardEvent::SaveData() {
    progress->curruntRewardIndex = progress->GetCurrentIndex();
    // `OnEventEnds` pays by this stored rank, so `others` must be filled before saving. With
    // nobody in it the player would be first.
    progress->curruntLeaderBoardRankIndex = GetCurrentRankIndex();
    PlayerPrefbsHelper::SetString(SaveKey(EventID()), ToText(*progress));
    Tell(&EventButtons::SetRankNumberLeaderBoardButton, EventID(), progress->curruntLeaderBoardRankIndex,
         IsUserParticipants());
}

// --- Its life ---

void LeaderBoardEvent::Init(std::shared_ptr<const LeaderBoardDataAsset> all, const TimedEventData& which,
                            const ScheduledEvent& when) {
    asset = std::move(all);
    about = &which;
    run = when;
    progress = Load(EventID());
    // The road points into `asset`, which this event holds on to for as long as it uses the road.
    progress->road = progress->rewardRoadType == RewardRoadType::WithSeasonal ? &asset->withSeasonalEventRewardConfigs
                                                                              : &asset->eventRewardConfigs;
    Start(Live());
}

void LeaderBoardEvent::Begin() {
    // Must come before the report below, because on the first start it decides the floor that the
    // report names.
    InitLeaderBoardPlayer();
    // The mark is saved with the record, so a restart doesn't report the start again.
    if (!std::exchange(progress->isEventStartForGAEvent, true))
        Tell(&AnalyticsEventManager::LogEvent_LeaderBoard_Start, EventID(), KindName(), Leauge().name);
    AddLeaderBoardButton();
    SaveData();
    Tell(&LeaderBoardManager::OnChange);
}

// A player who was there until the end finds `others` as he last saw them.
void LeaderBoardEvent::CheckEventEnds() {
    Tell(&EventButtons::RemoveLeaderBoardButton, EventID());
    Tell(&LeaderBoardManager::OnChange);
    if (others.empty()) InitLeaderBoardPlayer();
    SaveData();
    Tell(&Greetings::Add, {this, &LeaderBoardEvent::ShowRewardRoad});
}

// --- Who takes part ---

void LeaderBoardEvent::InitLeaderBoardPlayer() {
    if (progress->leaderBoardPlayerData.empty()) ChooseOthers();
    // On the first start the record is still empty and this does nothing, as `ChooseOthers` has
    // just filled `others`. Later it restores them, and the loop below writes them back with their
    // new points.
    for (const auto& [id, saved] : progress->leaderBoardPlayerData) FromText(saved, others[id]);
    for (auto& [id, other] : others) {
        // Runs from 0 for the first id to 1 for the last. With 5 others between 100 and 500 points
        // a day, id 2 is at 0.5 and makes 300. The lower bound of 1 avoids a division by zero when
        // there is a single one.
        const float place = float(id) / float(std::max(asset->numberOfBots - 1, 1));
        const float pointsADay = std::lerp(float(Leauge().slowest), float(Leauge().fastest), place);
        const Habit habit = asset->habits.empty() ? Habit() : asset->habits[size_t(id) % asset->habits.size()];
        other.SetPlayerPoint(habit, int(std::round(pointsADay)), run);
        progress->leaderBoardPlayerData[id] = ToText(other);
    }
}

// A tournament stays on the floor on which the player begins it, also if another one moves him up or down meanwhile.
void LeaderBoardEvent::ChooseOthers() {
    constexpr int kDressedUp = 25;  // percent of all
    progress->leauge = Ask(&LeaderBoardManager::CurrentLeauge);
    std::vector<int> profiles(asset->leaderBoardBotProfileConfigs.size()), ids(size_t(asset->numberOfBots));
    std::iota(profiles.begin(), profiles.end(), 0);
    std::iota(ids.begin(), ids.end(), 0);
    Random::Shuffle(profiles);
    // Shuffled profiles are dealt in turn, so a name comes up twice only if there are fewer
    // profiles than others.
    for (int id : ids) others[id].boatNameId = profiles.empty() ? 0 : profiles[size_t(id) % profiles.size()];
    Random::Shuffle(ids);
    // The player counts as one of all: 49 others make 50, and 12 of them are dressed up. The ids
    // were shuffled again, so this is independent of their speed, which follows the id.
    ids.resize(size_t(asset->numberOfBots + 1) * kDressedUp / 100);
    for (int id : ids) others[id].isSeasonalPassBuy = true;
}

int LeaderBoardEvent::GetCurrentRankIndex() const {
    // Only those with strictly more points are ahead, so a tie goes to the player: with 80 points
    // against 100, 80 and 60 his rank is 1.
    return int(
        std::ranges::count_if(others, [this](auto& other) { return other.second.lastPoint > progress->curruntPoint; }));
}

std::vector<LeaderBoardPlayer> LeaderBoardEvent::GetLeaderBoardPlayer() const {
    const bool isSeason = Ask(&SeasonalEventManager::IsSeasonalEventRunning);
    std::vector<LeaderBoardPlayer> players{{Ask(&PlayerProfileManager::NameForOneself),
                                            Ask(&PlayerProfileManager::GetPictureRender, -1), progress->curruntPoint,
                                            true, isSeason && Ask(&SeasonalEventManager::IsGoldenTicketBuy)}};
    for (const auto& [id, other] : others) {
        const auto& profile = asset->GetBotProfile(other.boatNameId);
        players.push_back({MergeLocalization::GetTranslate(profile.name),
                           RewardConfig{profile.itemId, profile.level}.GetRewardSprite(), other.lastPoint, false,
                           isSeason && other.isSeasonalPassBuy});
    }
    // The player was put in first and a stable sort keeps equals in order, so he stands above
    // those with the same points, just as `GetCurrentRankIndex` counts.
    std::ranges::stable_sort(players, std::greater(), &LeaderBoardPlayer::points);
    return players;
}

// On the highest floor the first ones stay, and on the lowest the last ones.
int LeaderBoardEvent::FloorsUp(int rank) const {
    constexpr int kZone = 10;
    // Ranks 0 to 9 go up, 10 to 19 stay, and the rest go down. The highest floor shifts this by
    // one zone: rank 5 stays there and rank 10 goes down. With a single floor nobody moves.
    const int zone = rank / kZone + (progress->leauge >= asset->TotalLeauge());
    return zone == 0 ? 1 : zone == 1 || progress->leauge <= 0 ? 0 : -1;
}

// --- Points ---

void LeaderBoardEvent::Earn(EventBehaviourType by, int points, vec3 where, DateTime when) {
    // Taken before the points are added, so that `Join` runs only on the call that crosses the
    // limit.
    const bool tookPart = IsUserParticipants();
    TimedEvent::Earn(by, points, where, when);
    if (!tookPart && IsUserParticipants()) Join();
}

// Shows the road, unless its first step is reached already: then `OnStep` has shown it.
void LeaderBoardEvent::Join() {
    // From now on the road may open after the end too; without this mark `ShowRewardRoad` treats
    // the tournament as missed.
    progress->isFirstTimeStart = true;
    SaveData();
    Tell(&AnalyticsEventManager::LogEvent_LeaderBoard_Enter, EventID(), KindName(), Leauge().name);
    if (progress->GetCurrentIndex() > 1) return;
    // Only the arrow is asked for here, while `SetNotification` switches arrow and red mark
    // together.
    Tell(&EventButtons::SetNotificationOnLeaderBoardButton, EventID(), true, false);
    ShowRewardRoad();
}

void LeaderBoardEvent::OnStep(const EventRewardConfig& step) {
    if (step.index == 1) ShowRewardRoad();
}

void LeaderBoardEvent::FlyStars(vec3 from, int points) {
    StarEventButton::FlyStars(Text(EventID()), from, points,
                              Ask(&EventButtons::GetLeaderBoardButtonTrasform, EventID()));
}

// --- The end ---

void LeaderBoardEvent::OnEventEnds() {
    const int rank = progress->curruntLeaderBoardRankIndex;
    // With the reward marked as given, `ShowRewardRoad` no longer opens the road and `Concerns`
    // turns false.
    progress->isEventOver = progress->isLeaugeRewardGiven = true;
    GiveRankReward(rank);
    SetLeauge(rank);
    SaveData();
}

// The reward is the player's at once; the window shows it, and lets it fly to its counters.
void LeaderBoardEvent::GiveRankReward(int rank) {
    const LeaderBoardRankRewardDataConfig reward = Leauge().GetRankReward(rank);
    const Rewards things = reward.rewardData.GetRewards();
    reward.GiveReward();
    Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, things, false);
    auto* chest = GameplayUIManager::Find<LeaderBoardRewardPopup>();
    // Places beyond the first ten, or a chest window that isn't found, fall through to the window
    // of thanks.
    if (chest && Leauge().HasChest(rank)) return chest->ShowView(rank, reward, things);
    if (auto* thanks = GameplayUIManager::Find<LeaderBoardParticipationReward>()) thanks->Show(reward, things);
}

void LeaderBoardEvent::SetLeauge(int rank) {
    using Analytics = AnalyticsEventManager;
    auto& manager = *LeaderBoardManager::Instance;
    const int before = manager.CurrentLeauge();
    // `FloorsUp` judges by the floor this tournament was played on, but the step is taken from the
    // player's present floor, which another tournament may have changed. After the clamp `up` is
    // the real move: one up from the highest floor becomes 0 and is reported as retained.
    const int up = std::clamp(before + FloorsUp(rank), 0, asset->TotalLeauge()) - before;
    Tell(up > 0   ? &Analytics::LogEvent_LeaderBoard_LeaugeUp
         : up < 0 ? &Analytics::LogEvent_LeaderBoard_LeaugeDown
                  : &Analytics::LogEvent_LeaderBoard_LeaugeRetained,
         EventID(), KindName(), asset->GetLeaderBoardConfig(before).name, rank);
    // `before` keeps the old floor for the news window, while the report of the current floor
    // below reads the new one.
    manager.SetLeauge(before + up);
    Tell(&Analytics::LogEvent_LeaderBoard_Ended, EventID(), KindName(), rank);
    Tell(&Analytics::LogEvent_LeaderBoard_CurrentLeauge, asset->GetLeaderBoardConfig(manager.CurrentLeauge()).name);
    if (auto* news = GameplayUIManager::Find<LeaderBoardLeaugeChangeView>()) news->ShowView(up, before, *asset);
}

// --- What it shows ---

void LeaderBoardEvent::AddLeaderBoardButton() {
    Tell(&EventButtons::AddLeaderBoardButton, progress);
    // The button has to be there first, as the mark is set on it by the event's number.
    SetNotification(progress->IsRewardRemainClaim());
}

void LeaderBoardEvent::SetNotification(bool isActive) {
    Tell(&EventButtons::SetNotificationOnLeaderBoardButton, EventID(), isActive, isActive);
}

void LeaderBoardEvent::OnButtonClick() {
    // Before the start there is no road to show, so a tap tells when it begins.
    if (run.HasBegun()) return ShowRewardRoad();
    if (auto* info = GameplayUIManager::Find<LeaderBoardInfoPopUp>()) info->Show(About().eventName, run.startDate);
}

void LeaderBoardEvent::HideInfo() { Tell(&GameplayUIManager::HideView<LeaderBoardInfoPopUp>); }

void LeaderBoardEvent::ShowRewardRoad() {
    auto* road = GameplayUIManager::Find<LeaderBoardRewardRoadPopUp>();
    // Whoever never joined has nothing to collect once time is up, so the road stays shut for him.
    const bool hasMissedIt = run.IsEventEnded() && !progress->isFirstTimeStart;
    if (road && !hasMissedIt && !progress->isLeaugeRewardGiven) road->Show(*this);
}

}  // namespace com::brenk::merge_game
