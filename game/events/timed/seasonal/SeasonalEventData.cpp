/*
 * Keeps the player's record of each run of a season, and puts the seasons together from content
 * and plan. In() settles a season's name and dates first, because ProgressData() looks the record
 * up by that name and copies those dates into it. SaveRewardProgressData() writes the record back,
 * and In() later takes the dates from there if the run has left the plan.
 */
#include "game/events/timed/seasonal/SeasonalEventData.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/save/DataManager.h"
#include "game/core/save/PlayerPrefbsHelper.h"
#include "game/core/time/TimeManager.h"
#include "game/meta/save/MetaDataManager.h"
#include "outside/Rounds.h"

namespace com::brenk::merge_game {

// --- What is remembered of it ---

namespace {

std::string SaveKeyOf(const std::string& eventId) { return eventId + "_SeasonalEventrewardRoadData"; }

EventDates SavedDates(const std::string& eventId) {
    SeasonalEventRewardProgressData progress;
    FromText(PlayerPrefbsHelper::GetString(SaveKeyOf(eventId), ""), progress);
    return progress.dates;
}

}  // namespace

// Of a pass that came while the player was elsewhere only the island's record knows. A season that still runs isn't
// over, whatever a clock that ran ahead has said.
SeasonalEventRewardProgressData SeasonalEventRemoteAssetData::ProgressData() const {
    SeasonalEventRewardProgressData progress;
    if (!FromText(PlayerPrefbsHelper::GetString(SaveKeyOf(seasonalEventData.eventID), ""), progress)) {
        // Only where no record can be read: pieces found before this run are noted by level, so
        // that SeasonalEvent::OnPeaceMade() can give their present when they are made again.
        if (Ask(&MetaDataManager::IsMetaRewardLoad)) progress.rewardRoadType = RewardRoadType::WithMeta;
        for (auto& step : seasonalEventData.eventRewardConfigs)
            if (Ask(&DiscoveryManager::IsItemDiscovered, seasonalEventData.eventItem, step.item.level))
                progress.madeBefore.push_back(step.item.level);
    }
    progress.eventId = seasonalEventData.eventID;
    // Either record is enough for the pass, and neither can take it back.
    progress.isTicketBuy |= DataManager::Instance->GetSeasonalEventSaveDataConfig(progress.eventId)->isPassBuy;
    progress.isEventOver &= !seasonalEventData.IsEventActive();
    // Copies just the dates, which SavedDates() reads once the plan no longer has this run.
    progress.dates = seasonalEventData;
    // This pointer and the road below lead into this object, so it has to outlive the progress.
    progress.eventData = &seasonalEventData;
    progress.road = &seasonalEventData.RoadFor(progress.rewardRoadType);
    return progress;
}

void SeasonalEventRemoteAssetData::SaveRewardProgressData(const SeasonalEventRewardProgressData& progress) const {
    if (progress.isTicketBuy) KeepSeasonPass(progress.eventId);
    PlayerPrefbsHelper::SetString(SaveKeyOf(progress.eventId), ToText(progress));
}

// Who was there while the season ran gets after the end what still waits, also for a piece that was built meanwhile.
bool SeasonalEventRemoteAssetData::IsAddToCurrentEventData() const {
    const auto progress = ProgressData();
    // ProgressData() writes nothing, so asking for it above doesn't make a newcomer look like
    // someone who was there.
    const bool wasThere = !PlayerPrefbsHelper::GetString(SaveKeyOf(progress.eventId), "").empty();
    return !progress.isEventOver && (seasonalEventData.IsEventActive() ||
                                     (seasonalEventData.IsEventEnded() && (wasThere || progress.isTicketBuy)));
}

void KeepSeasonPass(const std::string& eventId) {
    DataManager::Instance->SaveSeasonalEventIds(
        eventId, std::make_shared<SeasonalEventSaveDataConfig>(SeasonalEventSaveDataConfig{.isPassBuy = true}));
}

void ReopenSeason(const std::string& eventId) {
    SeasonalEventRewardProgressData progress;
    // A season without a record, or one that isn't over, is left untouched.
    if (!FromText(PlayerPrefbsHelper::GetString(SaveKeyOf(eventId), ""), progress) || !progress.isEventOver) return;
    progress.isEventOver = false;
    PlayerPrefbsHelper::SetString(SaveKeyOf(eventId), ToText(progress));
}

// --- All of them ---

std::vector<std::shared_ptr<SeasonalEventRemoteAssetData>> SeasonalEventDataAsset::In(
    const std::vector<SeasonalEventFireBaseConfig>& plan) const {
    std::vector<std::shared_ptr<SeasonalEventRemoteAssetData>> seasons;
    for (const Json& own : eventRemoteAssetData) {
        // Each season starts as a copy of what all have in common, and its own JSON is read into
        // that copy.
        auto season = std::make_shared<SeasonalEventRemoteAssetData>(all);
        SeasonalEventData& about = season->seasonalEventData;
        FromJson(own, about);
        // The name has to be filled in before the search, as both the plan and the save key go by
        // the finished name.
        about.eventID = outside::FillInRounds(about.eventID, TimeManager::Now()).Text();
        const auto run = std::ranges::find(plan, about.eventID, &SeasonalEventFireBaseConfig::eventID);
        const bool isPlanned = run != plan.end();
        // Assigning through the base replaces the dates alone; name, road and presents stay.
        static_cast<EventDates&>(about) = isPlanned ? EventDates(*run) : SavedDates(about.eventID);
        // A run taken out of the plan early is left out until its saved end has passed, and then
        // returns for what still waits.
        if (!isPlanned && !about.IsEventEnded()) continue;
        // RoadFor() hands this list out as it is, so the common steps must be merged in here,
        // after the JSON has been read.
        about.metaRewardConfigs = WithOthers(about.eventRewardConfigs, about.metaRewardConfigs);
        seasons.push_back(std::move(season));
    }
    return seasons;
}

}  // namespace com::brenk::merge_game
