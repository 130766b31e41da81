#pragma once

#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/goals/story/DialogueConfig.h"

namespace com::brenk::merge_game {

// When a run of a live event takes place, and by which name it is saved.
struct ActiveEventFireBaseRemoteDataConfig {
    std::string sceneName;
    std::string dataSaveKey;
    DateTime eventAnnouncementDate, startDate, endDate, dataEraseDate;
    FIELDS(sceneName, dataSaveKey, eventAnnouncementDate, startDate, endDate, dataEraseDate)
};

// What a live event is called, what it gives, and when it takes place.
struct ActiveEventData {
    std::string eventName;  // terms
    std::string eventaDescription;
    Picture logoImage;
    Picture popupBackGround;
    int iapOfferId = 0;
    int GemBuyPrice = 0;                                       // of the golden ticket
    OrderedMap<int, OrderedMap<int, int>> eventStarPointData;  // stars for what was merged, by chain and level
    Road eventRewardConfigs;
    std::shared_ptr<DialogueConfig> closingStory;  // is told when the road's last step is reached
    DateTime eventAnnouncementDate, startDate, endDate, dataEraseDate;

    bool IsEventHasbeenAnoucedSoon() const;  // within three quarters of an hour
    bool IsEventHasbeenAnouced() const;      // and hasn't begun yet
    bool HasBegun() const;
    bool IsEventActive() const { return HasBegun() && !IsEventEnded(); }
    bool IsEventEnded() const;
    bool IsDataEraseDateExist() const;  // what wasn't fetched by now is gone

    FIELDS(eventName, eventaDescription, logoImage, popupBackGround, iapOfferId, GemBuyPrice, eventStarPointData,
           eventRewardConfigs, closingStory, eventAnnouncementDate, startDate, endDate, dataEraseDate)
};

// A live event: a scene of its own that is open for some days, again and again. Each run has a key of its own.
struct ActiveEventRemoteAssetData {
    std::string sceneName;
    std::string dataSaveKey;  // begins the keys of all that is saved of the run
    Template rewardRoadPopUp;
    Template activeEventInfoPopUp;
    ActiveEventData activeEventData;

    void Init(const ActiveEventFireBaseRemoteDataConfig& run);
    ActiveEventRewardProgressData ProgressData() const;
    void SaveRewardProgressData(const ActiveEventRewardProgressData& progress) const;
    // Whether the player has anything to do with it now. Nobody joins in its last hours.
    bool IsAddToCurrentEventData() const;
    std::vector<std::string> GetBundleList() const;  // the content that it needs, its scene last

    FIELDS(sceneName, dataSaveKey, rewardRoadPopUp, activeEventInfoPopUp, activeEventData)

private:
    std::string RewardRoadSaveKey() const { return dataSaveKey + "_rewardRoadData"; }
};

}  // namespace com::brenk::merge_game
