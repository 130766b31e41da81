/*
 * Works out which step comes next and which presents wait. Nothing is stored as waiting: it
 * follows from whether a step is reached, the ticket, and the two lists of fetched step indices.
 * The next step is likewise found from the star count, and the bar, the offer and the payment of
 * steps build on it.
 */
#include "game/events/road/RoadProgress.h"

#include "game/board/rewards/DecorationManager.h"
#include "game/core/catalogue/ItemIDConstant.h"
#include "game/events/timed/seasonal/SeasonalEventManager.h"

namespace com::brenk::merge_game {

RewardConfig EventRewardConfig::InThisSeason(RewardConfig reward) {
    if (reward.itemID == ItemIDConstant::SeasonalEventChest_NotToUseInItem)
        reward.itemID = std::max(Ask(&SeasonalEventManager::GetSeasonalEvenChestItemId), ItemIDConstant::Coin);
    else if (reward.itemID == ItemIDConstant::SeasonalEventItem_NotToUseInItem)
        reward.itemID = std::max(Ask(&SeasonalEventManager::GetSeasonalEventItemId), ItemIDConstant::Coin);
    return DecorationManager::OfUse(reward);
}

Road WithOthers(Road road, const Road& others) {
    // Steps keep their order and number; an index that only `others` has is ignored.
    for (EventRewardConfig& step : road) {
        const auto other = std::ranges::find(others, step.index, &EventRewardConfig::index);
        if (other != others.end()) step = *other;
    }
    return road;
}

// --- What was fetched ---

bool RoadClaims::IsNormalRewardWaiting(const EventRewardConfig& step) const {
    return IsReached(step) && !Contains(normalClaimIndex, step.index);
}

bool RoadClaims::IsTicketRewardWaiting(const EventRewardConfig& step) const {
    // The ticket is checked now, not when the step was reached, so buying it late makes the ticket
    // presents of all reached steps wait at once.
    return isTicketBuy && IsReached(step) && !Contains(ticketClaimIndex, step.index);
}

bool RoadClaims::IsRewardRemainClaim() const {
    return std::ranges::any_of(
        *road, [this](auto& step) { return IsNormalRewardWaiting(step) || IsTicketRewardWaiting(step); });
}

Rewards RoadClaims::TakeRewards() {
    Rewards rewards;
    // Each present is marked as fetched in the pass that collects it, so a second call returns
    // nothing. The caller has to save the lists.
    for (const EventRewardConfig& step : *road) {
        if (IsNormalRewardWaiting(step)) {
            Append(rewards, step.GetNormalReward());
            normalClaimIndex.push_back(step.index);
        }
        if (IsTicketRewardWaiting(step)) {
            Append(rewards, step.GetTicketNormalReward());
            ticketClaimIndex.push_back(step.index);
        }
    }
    return rewards;
}

// --- Stars ---

const EventRewardConfig& RoadProgress::NextStep() const {
    // Static, since a reference to it is returned. It needs 0 stars, so an empty road counts as
    // completed.
    static const EventRewardConfig kNone;
    if (road->empty()) return kNone;
    const auto next = std::ranges::find_if(*road, [this](auto& step) { return !IsReached(step); });
    // Once all steps are reached the last one is returned, and it is this reached step that makes
    // IsReachMaxLevel() true.
    return next == road->end() ? road->back() : *next;
}

int RoadProgress::GetPreviousIndexStar() const {
    const auto next = std::ranges::find(*road, GetCurrentIndex(), &EventRewardConfig::index);
    // With steps at 10 and 25, the way to the second begins at 10 and the way to the first at 0.
    return next == road->begin() || next == road->end() ? 0 : std::prev(next)->starPoint;
}

bool RoadProgress::IsOver(const EventDates& dates) const {
    return isEventOver && (dates.IsEventEnded() || Contains(normalClaimIndex, curruntIndex));
}

void RoadProgress::AddEventPoints(int points) {
    curruntPoint += points;
    // Must follow the addition, as it is derived from the new count; IsOver relies on it.
    curruntIndex = GetCurrentIndex();
}

}  // namespace com::brenk::merge_game
