#pragma once

#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

struct SeasonalEventData;

// What the player has fetched in one season. A step of its road is reached once its piece and all before it were made.
class SeasonalEventRewardProgressData : public RoadClaims {
public:
    std::string eventId;
    bool isFreeChestClaim = false;  // the first present, which is for everybody
    DateTime nextFreeChest;         // from when on the pass brings its next present; unset: none was fetched yet
    RewardRoadType rewardRoadType = RewardRoadType::WithNone;
    EventDates dates;             // of that season, should the plan not know it any more
    std::vector<int> madeBefore;  // pieces that the player knows from the last time, and has yet to make again

    const SeasonalEventData* eventData = nullptr;  // never saved

    bool IsReached(const EventRewardConfig& step) const override;
    bool IsRewardRemainClaim() const override;
    bool IsWorthALook() const;  // also for a piece that came before a smaller one: the road shows which is missing
    Rewards TakeRewards() override;

    // Presents of the pass that wait; for who hasn't bought it, those that he would get.
    int GetPremiumDailyFreeRewardCount() const;
    bool IsPremiumRewardWaiting() const { return isTicketBuy && GetPremiumDailyFreeRewardCount() > 0; }

    FIELDS(eventId, isTicketBuy, isEventOver, normalClaimIndex, ticketClaimIndex, isFreeChestClaim, nextFreeChest,
           rewardRoadType, dates, madeBefore)

private:
    bool WasMade(int level) const;  // the piece of that level, in this season
    void CollectPremiumRewardSetTime();
};

}  // namespace com::brenk::merge_game
