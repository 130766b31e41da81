#pragma once

#include "game/core/catalogue/UnlockRewards.h"
#include "game/events/EventDates.h"
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"

namespace com::brenk::merge_game {

// When a season takes place. Each run has a name of its own.
struct SeasonalEventFireBaseConfig : EventDates {
    std::string eventID;
    FIELDS_OF(EventDates, eventID)
};

// What a season is called, which things belong to it, and what it gives.
struct SeasonalEventData : EventDates {
    std::string eventID;
    std::string eventName, eventDiscription;  // terms
    Picture logoImage;
    std::string productId;                   // its pass in the store
    int eventItem = 0;                       // the chain of its pieces
    int eventChest = 0, eventFreeChest = 0;  // the chests that its pieces come from
    Road eventRewardConfigs;
    Road metaRewardConfigs;               // its steps that are different for who has the second island
    RewardConfig firstFreeReward;         // once, for everybody
    int freeRewardSize = 1;               // how many of it
    RewardConfig dailyPremiumFreeReward;  // a day, for who has the pass
    int defaultPremiumItemCount = 0;      // how many of it on the first day
    int resetTime = 10;                   // the hour at which there is a new one
    // For a piece that is made for the first time, by its level.
    OrderedMap<int, UnlockRewardsConfig> seasonalEventPeaceUnlockData;

    const Road& RoadFor(RewardRoadType type) const {
        return type == RewardRoadType::WithMeta ? metaRewardConfigs : eventRewardConfigs;
    }

    FIELDS_OF(EventDates, eventID, eventName, eventDiscription, logoImage, productId, eventItem, eventChest,
              eventFreeChest, eventRewardConfigs, metaRewardConfigs, firstFreeReward, freeRewardSize,
              dailyPremiumFreeReward, defaultPremiumItemCount, resetTime, seasonalEventPeaceUnlockData)
};

// A season with its windows.
struct SeasonalEventRemoteAssetData {
    Template seasonalEventRewardRoadPop;
    Template seasonalEventInfoPopUp;
    SeasonalEventData seasonalEventData;

    SeasonalEventRewardProgressData ProgressData() const;
    void SaveRewardProgressData(const SeasonalEventRewardProgressData& progress) const;
    bool IsAddToCurrentEventData() const;  // whether the player has anything to do with it now

    FIELDS(seasonalEventRewardRoadPop, seasonalEventInfoPopUp, seasonalEventData)
};

void KeepSeasonPass(const std::string& eventId);  // the player has bought it, for ever
void ReopenSeason(const std::string& eventId);    // one that is over comes once more, with what its pass brings

// All seasons that there are. They come round again and again, each time with other dates and under another name:
// outside/Rounds.h tells how.
struct SeasonalEventDataAsset {
    SeasonalEventRemoteAssetData all;        // what they have in common
    std::vector<Json> eventRemoteAssetData;  // what else `SeasonalEventData` says of each

    // The seasons that are planned. One that was taken out of the plan is there, too, once it has ended, as something
    // may still wait on its road.
    std::vector<std::shared_ptr<SeasonalEventRemoteAssetData>> In(
        const std::vector<SeasonalEventFireBaseConfig>& plan) const;

    FIELDS(all, eventRemoteAssetData)
};

}  // namespace com::brenk::merge_game
