#pragma once

#include "game/core/catalogue/RewardConfig.h"

namespace com::brenk::merge_game {

// A step on a road of rewards, reached with so many stars in all.
struct EventRewardConfig {
    int index = 0;  // from 1 on, along the road
    int starPoint = 0;
    RewardConfig normalRewardData;
    int normalRewardsize = 0;       // how many of it
    RewardConfig ticketRewardData;  // besides, for who has the golden ticket
    int ticketRewardsize = 0;
    int rewardEnergyCount = 0;  // these two come at once
    int rewardGemCountCount = 0;
    int rewardBuyPriceInGem = 0;  // of the step itself, if the event ends just before it

    Rewards GetNormalReward() const { return Rewards(size_t(normalRewardsize), normalRewardData); }
    Rewards GetTicketNormalReward() const { return Rewards(size_t(ticketRewardsize), ticketRewardData); }

    FIELDS(index, starPoint, normalRewardData, normalRewardsize, ticketRewardData, ticketRewardsize, rewardEnergyCount,
           rewardGemCountCount, rewardBuyPriceInGem)
};

using Road = std::vector<EventRewardConfig>;

// Which of its roads an event takes: one whose presents are partly those of the season or of the second island, once
// the player can use them. It stays the same as long as the event lasts.
enum class RewardRoadType { WithNone = 0, WithSeasonal = 1, WithMeta = 2, WithSeasonalAndMeta = 3 };

// How far a player has come on a road of rewards. The record of an event builds on it and lists these fields.
class RoadProgress {
public:
    bool isTicketBuy = false;  // the golden one
    int curruntPoint = 0;      // stars
    int curruntIndex = 1;      // of the step that comes next; at the end the last one
    std::vector<int> normalClaimIndex;
    std::vector<int> ticketClaimIndex;
    bool isFirstTimeStart = false;  // a step was reached
    bool isEventOver = false;       // all was handed out

    const Road* road = &kNoRoad;  // what the event gives; never saved

    const EventRewardConfig& NextStep() const;
    int GetCurrentIndex() const { return NextStep().index; }
    int GetCurrentIndexStar() const { return NextStep().starPoint; }
    int GetPreviousIndexStar() const;  // where the way to the next step began
    int GetTotalIndexCount() const { return int(road->size()); }
    bool IsReachMaxLevel() const { return IsReached(NextStep()); }

    void AddEventPoints(int points);
    bool IsReached(const EventRewardConfig& step) const { return curruntPoint >= step.starPoint; }
    bool IsNormalRewardWaiting(const EventRewardConfig& step) const;
    bool IsTicketRewardWaiting(const EventRewardConfig& step) const;
    bool IsRewardRemainClaim() const;  // any
    Rewards TakeRewards();             // all that wait, step by step

private:
    static inline const Road kNoRoad;
};

}  // namespace com::brenk::merge_game
