#pragma once

#include "game/events/road/RoadKeeper.h"
#include "game/events/timed/seasonal/SeasonalEventData.h"

namespace com::brenk::merge_game {

class SeasonalEventInfoPopUp;
class SeasonalEventRewardRoadPopUp;

// A season: a chain of pieces that are only found now, and a road with a present for each of them that is made for the
// first time. It lasts until the player has left its road after the end.
class SeasonalEvent : public RoadKeeper {
public:
    void Init(std::shared_ptr<SeasonalEventRemoteAssetData> which);
    const SeasonalEventData& About() const { return eventRemoteAssetData->seasonalEventData; }
    const std::string& SeasonalEvenId() const { return About().eventID; }

    void ShowRewardRoad() override;
    void ShowSeasonalEventInfoPopUp();  // how it goes

    SeasonalEventRewardProgressData& Progress() override { return *progress; }
    std::string GetEventTitle() const override { return About().eventName; }
    const EventDates& Dates() const override { return About(); }
    void GiveRemainRewards() override;

    FIELDS_OF(RoadKeeper)

protected:
    void Begin() override;
    void CheckEventEnds() override;
    void SaveData() override { eventRemoteAssetData->SaveRewardProgressData(*progress); }
    void OnEventEnds() override;
    void SetNotification(bool isActive) override;

private:
    void SayGoodbye();
    void OnNewPeaceDiscover(int itemId, int level);
    void OnPeaceMade(int itemId, int level);
    void OfferPass();

    std::shared_ptr<SeasonalEventRemoteAssetData> eventRemoteAssetData;
    std::shared_ptr<SeasonalEventRewardProgressData> progress;
    Ref<SeasonalEventRewardRoadPopUp> rewardRoad;
    Ref<SeasonalEventInfoPopUp> eventInfo;
};

}  // namespace com::brenk::merge_game
