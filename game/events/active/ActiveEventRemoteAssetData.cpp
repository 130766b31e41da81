#include "game/events/active/ActiveEventRemoteAssetData.h"

#include <map>

#include "game/board/bubbles/ItemRewardseparateHelper.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/events/active/EventPlayerData.h"
#include "game/producers/items/TimerItem.h"
#include "game/services/content/AddressableManager.h"

namespace com::brenk::merge_game {

void ActiveEventRemoteAssetData::Init(const ActiveEventFireBaseRemoteDataConfig& run) {
    dataSaveKey = run.dataSaveKey;
    static_cast<EventDates&>(activeEventData) = run;
    if (chapters.empty()) return;
    sceneName = ChapterOf(run);
    FromJson(chapters.Get(sceneName), *this);
}

// Runs that were begun before there were chapters are in the first one.
std::string ActiveEventRemoteAssetData::ChapterOf(const ActiveEventFireBaseRemoteDataConfig& run) const {
    const bool hasBegun = PlayerPrefbsHelper::HasKey(Text(run.dataSaveKey, kRoad));
    const std::string chapter = hasBegun ? SavedProgress(run.dataSaveKey).chapter : run.chapter;
    return chapters.Has(chapter) ? chapter : FirstScene();
}

// --- What is remembered of a run ---

ActiveEventRewardProgressData ActiveEventRemoteAssetData::SavedProgress(const std::string& run) const {
    ActiveEventRewardProgressData progress;
    FromText(PlayerPrefbsHelper::GetString(Text(run, kRoad), ""), progress);
    progress.eventId = run;
    progress.eventData = &activeEventData;
    progress.road = &activeEventData.eventRewardConfigs;
    return progress;
}

ActiveEventRewardProgressData ActiveEventRemoteAssetData::ProgressData() const {
    auto progress = SavedProgress(dataSaveKey);
    progress.isEventOver = progress.IsOver(activeEventData);
    progress.isEventComplete &= progress.isEventOver;
    progress.endDate = activeEventData.endDate;
    if (progress.chapter.empty()) progress.chapter = sceneName;  // content may lack it for a single start
    return progress;
}

void ActiveEventRemoteAssetData::SaveRewardProgressData(const ActiveEventRewardProgressData& progress) const {
    PlayerPrefbsHelper::SetString(Text(progress.eventId, kRoad), ToText(progress));
}

// Until the end date a visit to the isle counts as joining the event, afterwards only a step that was reached on its
// road, or the golden ticket, does.
bool ActiveEventRemoteAssetData::IsAddToCurrentEventData() const {
    const auto progress = ProgressData();
    return !progress.isEventComplete &&
           activeEventData.Concerns(progress.HasJoined() || (activeEventData.IsEventActive() && WasVisited()));
}

bool ActiveEventRemoteAssetData::IsOver() const { return activeEventData.IsEventEnded() || ProgressData().isEventOver; }
bool ActiveEventRemoteAssetData::WasVisited() const { return !PlayerPrefbsHelper::GetString(dataSaveKey, "").empty(); }

std::vector<std::string> ActiveEventRemoteAssetData::GetBundleList() const {
    auto keys = AddressableManager::Instance->RemoteData().GetRemoteData(sceneName).GetRemoteAssetKey();
    keys.push_back(sceneName);
    return keys;
}

// --- What its isle still has ---

void ActiveEventRemoteAssetData::Settle() const {
    auto progress = ProgressData();
    if (IsOver()) Settle(progress);
}

// All changes in one frame, so nothing comes twice.
void ActiveEventRemoteAssetData::Settle(ActiveEventRewardProgressData& progress) const {
    BringEnergyHome(progress.eventId);
    CountSleepers(progress);
}

// The isle's energy beyond its cap was bought or won, so it isn't lost.
void ActiveEventRemoteAssetData::BringEnergyHome(const std::string& run) const {
    const int cap = eventEnergy->defaultValue, spare = PlayerPrefbsHelper::GetInt(EnergyKey(run), cap) - cap;
    if (spare <= 0) return;
    PlayerPrefbsHelper::SetInt(EnergyKey(run), cap);
    DataManager::Energy().Add(spare);
}

// Whoever fell asleep on the isle in time, while the player was elsewhere, still brings his stars. The steps that these
// stars reach pay their energy and gems at once.
void ActiveEventRemoteAssetData::CountSleepers(ActiveEventRewardProgressData& progress) const {
    if (progress.isEventOver) return;
    EventPlayerData isle;
    FromText(PlayerPrefbsHelper::GetString(progress.eventId, ""), isle);
    int stars = 0;
    for (auto& [areaId, cells] : isle.cellData)
        for (auto& [cellId, cell] : cells) {
            if (!cell || !cell->itemData) continue;
            FieldMap& item = *cell->itemData;
            const auto asleepAt = TimerItem::TakeEventPoint(item);
            if (!asleepAt || *asleepAt >= progress.endDate) continue;
            const auto starsByLevel = activeEventData.eventStarPointData.Get(item.Get("ItemID").Int());
            stars += starsByLevel.Get(item.Get("Level").Int(), 0);
        }
    if (stars == 0) return;

    for (const EventRewardConfig& step : *progress.road) {
        if (progress.IsReached(step) || progress.curruntPoint + stars < step.starPoint) continue;
        progress.isFirstTimeStart = true;
        DataManager::Gems().Add(step.rewardGemCountCount);
        DataManager::Energy().Add(step.rewardEnergyCount);
    }
    progress.AddEventPoints(stars);
    SaveRewardProgressData(progress);
    PlayerPrefbsHelper::SetString(progress.eventId, ToText(isle));
}

// --- The runs before ---

std::string ActiveEventRemoteAssetData::Name() const {
    return dataSaveKey.substr(0, dataSaveKey.find_last_not_of("0123456789") + 1);
}

int ActiveEventRemoteAssetData::RunOf(const std::string& key) const {
    const std::string name = Name();
    return key.starts_with(name) ? std::atoi(key.c_str() + name.size()) : 0;
}

// A run ends when its own record says, whatever the plan says now. Its number doesn't tell: once the isle comes every
// other week, runs are counted anew. But a higher number without a record was merely announced, and a lower one that
// ends after the present run had its year mistyped when the player was last there.
bool ActiveEventRemoteAssetData::IsClosed(const std::string& run) const {
    if (run == dataSaveKey && !activeEventData.IsDataEraseDateExist()) return false;
    const bool isEarlier = RunOf(run) < RunOf(dataSaveKey);
    const bool hasBegun = isEarlier || Settings::Has(Text(run, kRoad));
    const DateTime end = SavedProgress(run).endDate;
    const bool hasEnded = end <= TimeManager::Now() || (isEarlier && end > activeEventData.endDate);
    return RunOf(run) > 0 && hasBegun && hasEnded;
}

// The last two closed runs are remembered: while the clock is ahead, a run that still goes on looks closed, too. Older
// ones are forgotten, as each holds a whole board, which the cloud has to keep as well.
void ActiveEventRemoteAssetData::CloseRunsBefore() const {
    constexpr size_t kLast = 2;
    std::map<std::pair<DateTime, int>, ActiveEventRewardProgressData> runs;  // in the order in which they ended
    for (const std::string& key : Settings::Keys()) {
        const int run = RunOf(key);
        if (!IsClosed(Text(Name(), run))) continue;
        const auto progress = SavedProgress(Text(Name(), run));
        runs[{progress.endDate, run}] = progress;
    }

    Rewards left;
    for (auto& [end, progress] : runs) {
        Settle(progress);
        if (!progress.IsRewardRemainClaim()) continue;
        Append(left, progress.TakeRewards());
        SaveRewardProgressData(progress);
    }
    Tell(&ItemRewardseparateHelper::GiveAllRewardWithRewardScreen, left, true);

    for (; runs.size() > kLast; runs.erase(runs.begin()))
        for (const std::string& key : Settings::Keys())
            if (RunOf(key) == runs.begin()->first.second) PlayerPrefbsHelper::DeleteKey(key);
}

}  // namespace com::brenk::merge_game
