#include "game/events/road/RoadProgress.h"

namespace com::brenk::merge_game {

const EventRewardConfig& RoadProgress::NextStep() const {
    static const EventRewardConfig kNone;
    if (road->empty()) return kNone;
    const auto next = std::ranges::find_if(*road, [this](auto& step) { return !IsReached(step); });
    return next == road->end() ? road->back() : *next;
}

int RoadProgress::GetPreviousIndexStar() const {
    const auto next = std::ranges::find(*road, GetCurrentIndex(), &EventRewardConfig::index);
    return next == road->begin() || next == road->end() ? 0 : std::prev(next)->starPoint;
}

void RoadProgress::AddEventPoints(int points) {
    curruntPoint += points;
    curruntIndex = GetCurrentIndex();
}

bool RoadProgress::IsNormalRewardWaiting(const EventRewardConfig& step) const {
    return IsReached(step) && !Contains(normalClaimIndex, step.index);
}

bool RoadProgress::IsTicketRewardWaiting(const EventRewardConfig& step) const {
    return isTicketBuy && IsReached(step) && !Contains(ticketClaimIndex, step.index);
}

bool RoadProgress::IsRewardRemainClaim() const {
    return std::ranges::any_of(
        *road, [this](auto& step) { return IsNormalRewardWaiting(step) || IsTicketRewardWaiting(step); });
}

Rewards RoadProgress::TakeRewards() {
    Rewards rewards;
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

}  // namespace com::brenk::merge_game
