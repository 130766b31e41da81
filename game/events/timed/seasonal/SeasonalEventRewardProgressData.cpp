/*
 * Works out what the player can fetch in a season: steps of the road by the pieces he made, the
 * presents of the pass by counting days. `IsRewardRemainClaim` and `TakeRewards` add the presents
 * to what `RoadClaims` does for the road. `eventData` isn't saved, so it has to be set again
 * before these methods are used.
 */
#include "game/events/timed/seasonal/SeasonalEventRewardProgressData.h"

#include "game/board/discovery/DiscoveryManager.h"
#include "game/core/time/TimeManager.h"
#include "game/events/timed/seasonal/SeasonalEventData.h"

namespace com::brenk::merge_game {

bool SeasonalEventRewardProgressData::WasMade(int level) const {
    return Ask(&DiscoveryManager::IsItemDiscovered, eventData->eventItem, level) && !Contains(madeBefore, level);
}

bool SeasonalEventRewardProgressData::IsReached(const EventRewardConfig& step) const {
    // A step for level 3 needs the pieces of levels 3, 2, 1 and 0; if 2 is missing, the step stays
    // closed although 3 was made.
    for (int level = step.item.level; level >= 0; --level)
        if (!WasMade(level)) return false;
    return true;
}

bool SeasonalEventRewardProgressData::IsRewardRemainClaim() const {
    return !isFreeChestClaim || IsPremiumRewardWaiting() || RoadClaims::IsRewardRemainClaim();
}

bool SeasonalEventRewardProgressData::IsWorthALook() const {
    const auto isNew = [this](const EventRewardConfig& step) {
        return WasMade(step.item.level) && !Contains(normalClaimIndex, step.index);
    };
    return IsRewardRemainClaim() || std::ranges::any_of(*road, isNew);
}

Rewards SeasonalEventRewardProgressData::TakeRewards() {
    Rewards rewards = RoadClaims::TakeRewards();
    // `exchange` sets the flag and returns its old value, so the first present is added once and
    // later calls skip it.
    if (!std::exchange(isFreeChestClaim, true))
        rewards.insert(rewards.end(), size_t(eventData->freeRewardSize), eventData->firstFreeReward);
    if (!IsPremiumRewardWaiting()) return rewards;
    // The count has to be read before the next line moves `nextFreeChest` ahead, after which it is
    // 0.
    rewards.insert(rewards.end(), size_t(GetPremiumDailyFreeRewardCount()), eventData->dailyPremiumFreeReward);
    CollectPremiumRewardSetTime();
    return rewards;
}

// --- A present a day ---

// Who buys the pass late gets the presents of the days before, too. Days on which the player stays away count as well,
// until the season ends.
int SeasonalEventRewardProgressData::GetPremiumDailyFreeRewardCount() const {
    const DateTime now = TimeManager::Now(), until = std::min(now, eventData->endDate);
    // Whole days count: with a default of 1 and a start three and a half days ago, this gives 1 +
    // 3 = 4.
    if (!isTicketBuy || nextFreeChest == DateTime())
        return std::max(eventData->defaultPremiumItemCount + (until - eventData->startDate).Days(), 1);
    if (now <= nextFreeChest) return 0;
    const TimeSpan since = until - nextFreeChest;
    // Half a day after `nextFreeChest` one present waits, after two and a half days 1 + 2 = 3.
    // Exactly one day still gives 1, where the sum would give 2.
    return since <= TimeSpan::Days(1) ? 1 : 1 + since.Days();
}

void SeasonalEventRewardProgressData::CollectPremiumRewardSetTime() {
    const DateTime now = TimeManager::Now(), today = now.Date() + TimeSpan::Hours(eventData->resetTime);
    // With a `resetTime` of 8, a present fetched at 7:00 is followed by one at 8:00 the same day,
    // and one fetched at 9:00 by one at 8:00 the next day.
    nextFreeChest = now <= today ? today : today + TimeSpan::Days(1);
}

}  // namespace com::brenk::merge_game
