#pragma once

#include "game/events/active/ActiveEventRemoteAssetData.h"
#include "game/events/road/RoadEvent.h"

namespace com::brenk::merge_game {

class ActiveEventInfoPopUp;
class ActiveEventRewardRoadPopUp;

// One run of a live event, from its announcement until the last boat leaves its isle. It shows the event's button, road
// and offers, on the island as well as on the isle. `ActiveEventRemoteAssetData.h` tells how a run ends.
class ActiveEvent : public RoadEvent {
public:
    void Init(std::shared_ptr<ActiveEventRemoteAssetData> which);
    const std::string& EventID() const { return progress->eventId; }
    DateTime GetEventCompletlyEndTime() const { return CompletlyEndTime; }  // at which the last boat leaves

    void OnButtonClick();  // of its button
    void ShowRewardRoad() override;
    void LoadActiveEventScene();
    void AddStars(vec3 position, int itemId, int level, DateTime doneAt);  // for what was made

    RoadProgress& Progress() override { return *progress; }
    std::string GetEventTitle() const override { return About().eventName; }
    const EventDates& Dates() const override { return About(); }
    int GetBuyGemPrice() const override { return About().GemBuyPrice; }
    void BuyGoldenTicket() override;

    FIELDS_OF(RoadEvent)

protected:
    void Announce() override;
    void Begin() override;
    void CheckEventEnds() override;
    void HideInfo() override;
    void SaveData() override;
    void OnEventEnds() override;
    void FlyStars(vec3 from, int points) override;
    void SetNotification(bool isActive) override;
    void OnStep(const EventRewardConfig& step) override;
    void OnStepBought() override;
    void OnLastStep() override;

private:
    const ActiveEventData& About() const { return eventRemoteAssentData->activeEventData; }
    void LeaveWithNothing();
    void ShowOver();
    void AddActiveEventButton();
    void ShowActiveEventInfoPopUp();
    void StartIAPoffer(bool canShow);
    void StartLastTimerForEventComplete();
    Routine CountLastSeconds();
    Routine SeeLastBoatOff();
    void TellLeft(TimeSpan left);
    void ShowCompleted();
    void TotalCurruncySpendAnalyticEvent();

    std::shared_ptr<ActiveEventRemoteAssetData> eventRemoteAssentData;
    std::shared_ptr<ActiveEventRewardProgressData> progress;
    DateTime CompletlyEndTime;
    Ref<ActiveEventRewardRoadPopUp> rewardRoad;
    Ref<ActiveEventInfoPopUp> eventInfo;
};

}  // namespace com::brenk::merge_game
