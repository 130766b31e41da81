#pragma once

#include "game/core/time/TimeManager.h"
#include "game/events/road/RoadKeeper.h"
#include "game/services/purchases/PaidGrant.h"

namespace com::brenk::merge_game {

// An event in which the player earns stars, and they lead him along its road. Each step pays energy and gems at once
// and lays its presents ready. When the event ends, the next step is offered for gems, if it has a price.
class RoadEvent : public RoadKeeper {
public:
    RoadProgress& Progress() override = 0;
    virtual int GetBuyGemPrice() const { return 0; }          // of the golden ticket; 0: there is none
    virtual std::string TicketProduct() const { return {}; }  // of the store, where it is sold for money instead
    virtual std::shared_ptr<PaidGrant> PaidTicket() const { return nullptr; }  // what the player gets for that
    bool IsTicketOnSale();                                                     // as long as it can bring something
    bool IsLastCall() override { return RoadKeeper::IsLastCall() || Progress().IsReachMaxLevel(); }

    void AddEventPoint(vec3 position, int points, DateTime earnedAt = TimeManager::Now());
    void GiveRemainRewards() override;  // after the end the next step is offered first

    FIELDS_OF(RoadKeeper)

protected:
    virtual void FlyStars(vec3 from, int points) = 0;        // to the event's button
    virtual void OnStep(const EventRewardConfig& step) = 0;  // it has just been reached
    virtual void OnStepBought() {}
    virtual void OnLastStep() {}  // reached or bought; windows that this opens come before the news of the step

private:
    void AddPoint(vec3 position, int points);
    void CheckStageComplete(int points);
    void ShowNews(const EventRewardConfig& step, bool isLast);
    bool ShowOneTimeOffer();
    void LastRewardBuySuccess();
    void OnLastRewardPaid();

    bool isOneTimeOfferGiven = false;  // in this scene
};

}  // namespace com::brenk::merge_game
