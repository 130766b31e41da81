#pragma once

#include "game/events/EventDates.h"
#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

// An event in which the player earns stars, and they lead him along a road of rewards. Each step pays energy and gems
// at once and lays its presents ready; they are fetched from the road, or sent after him when the event is over. Who
// ends just before a step is offered it for gems.
class RoadEvent : public Component {
public:
    virtual RoadProgress& Progress() = 0;
    virtual std::string GetEventTitle() const = 0;  // a term
    virtual const EventDates& Dates() const = 0;
    virtual int GetBuyGemPrice() const = 0;                                               // of the golden ticket
    bool IsLastCall() { return Dates().IsEventEnded() || Progress().IsReachMaxLevel(); }  // who leaves takes all

    void AddEventPoint(vec3 position, int points);
    void BuyGoldenTicket();
    void GiveRemainRewards();  // or offers what is missing for the next ones

    FIELDS_OF(Component)

protected:
    Routine Live();  // leads it through these three
    virtual void Announce() {}
    virtual void Begin() = 0;
    virtual void CheckEventEnds() = 0;  // its time is over

    virtual void SaveData() = 0;
    virtual void OnEventEnds() = 0;  // all was handed out

    virtual void FlyStars(vec3 from, int points) = 0;  // to the event's button
    virtual void SetNotification(bool isActive) = 0;   // on it
    virtual void ShowRewardRoad() = 0;
    virtual void OnStep(const EventRewardConfig& step) = 0;  // it has just been reached
    virtual void OnStepBought() = 0;
    virtual void OnLastStep() {}  // reached or bought; what it opens comes before the news of it

private:
    void AddPoint(vec3 position, int points);
    void CheckStageComplete(int points);
    bool ShowOneTimeOffer();
    void LastRewardBuySuccess();
    void OnLastRewardPaid();
    void GiveAllRemainReward();

    bool isOneTimeOfferGiven = false;  // in this scene
    bool wasEndShown = false;          // that of the road
};

}  // namespace com::brenk::merge_game
