#pragma once

#include "game/core/currencies/CurrencyTimeBase.h"
#include "game/events/EventDates.h"
#include "game/events/active/ActiveEventRewardProgressData.h"
#include "game/goals/story/DialogueConfig.h"

// How a run of a live event ends: at its end date, or as soon as the player has fetched the last present of its road.
// - On the isle, closing the road fetches what waits there. Five minutes later the last boat leaves, for good.
// - On the island the road opens with what waits. Until `dataEraseDate` the player can sail to the isle once more, and
//   has five minutes there, too.
// - If he stays away longer, be it for months, all that waits comes by itself when he is back.
namespace com::brenk::merge_game {

// When a run of a live event takes place, and by which name it is saved.
struct ActiveEventFireBaseRemoteDataConfig : EventDates {
    std::string sceneName;
    std::string dataSaveKey;
    std::string chapter;  // whose turn it is, if the event has several
    FIELDS_OF(EventDates, sceneName, dataSaveKey, chapter)
};

// What a live event is called, what it gives, and when it takes place.
struct ActiveEventData : EventDates {
    std::string eventName;  // terms
    std::string eventaDescription;
    Picture logoImage;
    Picture popupBackGround;
    int iapOfferId = 0;
    int GemBuyPrice = 0;                                       // of the golden ticket
    OrderedMap<int, OrderedMap<int, int>> eventStarPointData;  // stars for what was merged, by chain and level
    Road eventRewardConfigs;
    std::shared_ptr<DialogueConfig> closingStory;  // is told when the road's last step is reached

    FIELDS_OF(EventDates, eventName, eventaDescription, logoImage, popupBackGround, iapOfferId, GemBuyPrice,
              eventStarPointData, eventRewardConfigs, closingStory)
};

// A live event: a scene of its own that is open for some days, again and again. Each run has a key of its own. Chapters
// take turns: each has another scene, and what else it changes here. A run stays in the chapter in which it was begun.
struct ActiveEventRemoteAssetData {
    std::string sceneName;
    std::string dataSaveKey;  // begins the keys of all that is saved of the run, and ends with its number
    Template rewardRoadPopUp;
    Template activeEventInfoPopUp;
    ActiveEventData activeEventData;
    std::shared_ptr<CurrencyTimeBase> eventEnergy = std::make_shared<CurrencyTimeBase>();  // that is spent there
    OrderedMap<std::string, Json> chapters;                                                // by their scenes

    void Init(const ActiveEventFireBaseRemoteDataConfig& run);
    const std::string& FirstScene() const { return chapters.empty() ? sceneName : chapters.begin()->first; }
    bool HasScene(const std::string& scene) const { return scene == sceneName || chapters.Has(scene); }
    ActiveEventRewardProgressData ProgressData() const;
    void SaveRewardProgressData(const ActiveEventRewardProgressData& progress) const;
    bool IsAddToCurrentEventData() const;            // whether the player has anything to do with it now
    bool IsOver() const;                             // nothing counts on its isle any more
    std::vector<std::string> GetBundleList() const;  // the content that it needs, its scene last

    bool IsClosed(const std::string& run) const;  // whether it is a run of this event to which nobody comes any more
    void CloseRunsBefore() const;                 // brings home what nobody has fetched, and forgets old runs

    void Settle() const;  // pays what its isle still owes, if the run is over; not to be called on that isle

    static std::string EnergyKey(const std::string& run) { return run + "EventEnergykey"; }

    FIELDS(sceneName, dataSaveKey, rewardRoadPopUp, activeEventInfoPopUp, activeEventData, eventEnergy, chapters)

private:
    static constexpr std::string_view kRoad = "_rewardRoadData";  // ends the key of a run's progress

    std::string ChapterOf(const ActiveEventFireBaseRemoteDataConfig& run) const;
    bool WasVisited() const;
    std::string Name() const;                 // that all its runs share
    int RunOf(const std::string& key) const;  // the number of the run that a key belongs to; 0: none of its own
    void Settle(ActiveEventRewardProgressData& progress) const;
    void CountSleepers(ActiveEventRewardProgressData& progress) const;
    void BringEnergyHome(const std::string& run) const;
    ActiveEventRewardProgressData SavedProgress(const std::string& run) const;
};

}  // namespace com::brenk::merge_game
