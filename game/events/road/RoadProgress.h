#pragma once

#include "game/core/catalogue/RewardConfig.h"
#include "game/events/EventDates.h"

namespace com::brenk::merge_game {

// A step on a road of rewards, reached with so many stars in all; in a season by making a thing.
struct EventRewardConfig {
    int index = 0;  // from 1 on, along the road
    int starPoint = 0;
    RewardConfig item;              // that thing: its level in the season's own chain
    RewardConfig normalRewardData;  // this and the next may be one of `ItemIDConstant`'s codes for the season
    int normalRewardsize = 0;       // how many of it
    RewardConfig ticketRewardData;  // besides, for who has the golden ticket
    int ticketRewardsize = 0;
    int rewardEnergyCount = 0;  // these two come at once
    int rewardGemCountCount = 0;
    int rewardBuyPriceInGem = 0;  // of the step itself, if the event ends just before it

    RewardConfig NormalRewardData() const { return InThisSeason(normalRewardData); }
    RewardConfig TicketRewardData() const { return InThisSeason(ticketRewardData); }
    Rewards GetNormalReward() const { return Rewards(size_t(normalRewardsize), NormalRewardData()); }
    Rewards GetTicketNormalReward() const { return Rewards(size_t(ticketRewardsize), TicketRewardData()); }

    FIELDS(index, starPoint, item, normalRewardData, normalRewardsize, ticketRewardData, ticketRewardsize,
           rewardEnergyCount, rewardGemCountCount, rewardBuyPriceInGem)

private:
    // What a code stands for, without a season a coin; for a piece of a complete decoration one of the next.
    static RewardConfig InThisSeason(RewardConfig reward);
};

using Road = std::vector<EventRewardConfig>;
Road WithOthers(Road road, const Road& others);  // `others` replace its steps of the same index

// Which of its roads an event takes: one whose presents are partly those of the season or of the second island, once
// the player can use them. It stays the same as long as the event lasts.
enum class RewardRoadType { WithNone = 0, WithSeasonal = 1, WithMeta = 2, WithSeasonalAndMeta = 3 };

// What a player has fetched on a road of rewards. A record that builds on it lists those of its fields that it saves.
class RoadClaims {
public:
    virtual ~RoadClaims() = default;

    bool isTicketBuy = false;  // the golden one
    std::vector<int> normalClaimIndex;
    std::vector<int> ticketClaimIndex;
    bool isEventOver = false;  // all was handed out

    const Road* road = &kNoRoad;  // what the event gives; never saved

    virtual bool IsReached(const EventRewardConfig& step) const = 0;
    bool IsNormalRewardWaiting(const EventRewardConfig& step) const;
    bool IsTicketRewardWaiting(const EventRewardConfig& step) const;
    virtual bool IsRewardRemainClaim() const;  // whether any reward waits
    virtual Rewards TakeRewards();             // all that wait, step by step

private:
    static inline const Road kNoRoad;
};

// `RoadClaims` on a road that stars lead along, and how far the player has come.
class RoadProgress : public RoadClaims {
public:
    int curruntPoint = 0;           // stars
    int curruntIndex = 1;           // of the step that comes next; at the end the last one
    bool isFirstTimeStart = false;  // a step was reached

    const EventRewardConfig& NextStep() const;
    int GetCurrentIndex() const { return NextStep().index; }
    int GetCurrentIndexStar() const { return NextStep().starPoint; }
    int GetPreviousIndexStar() const;  // where the way to the next step began
    int GetTotalIndexCount() const { return int(road->size()); }
    bool IsReachMaxLevel() const { return IsReached(NextStep()); }

    // Before its end an event is over only for who has fetched the last present, whatever a clock that ran ahead said.
    bool IsOver(const EventDates& dates) const;

    void AddEventPoints(int points);
    bool IsReached(const EventRewardConfig& step) const override { return curruntPoint >= step.starPoint; }
};

}  // namespace com::brenk::merge_game
