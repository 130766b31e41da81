/*
 * Compares an event's four dates with the current time, afresh on each call, so the answers can
 * change between two calls.
 */
#include "game/events/EventDates.h"

#include "game/core/time/TimeManager.h"

namespace com::brenk::merge_game {

bool EventDates::IsEventHasbeenAnoucedSoon() const {
    const TimeSpan left = eventAnnouncementDate - TimeManager::Now();
    // Both bounds are open: at the very moment of the announcement `left` is zero, and
    // IsEventHasbeenAnouced takes over.
    return TimeSpan() < left && left < TimeSpan::Minutes(45);
}

bool EventDates::IsEventHasbeenAnouced() const { return eventAnnouncementDate <= TimeManager::Now() && !HasBegun(); }
bool EventDates::HasBegun() const { return startDate <= TimeManager::Now(); }
bool EventDates::IsEventEnded() const { return endDate <= TimeManager::Now(); }
bool EventDates::IsDataEraseDateExist() const { return dataEraseDate <= TimeManager::Now(); }

bool EventDates::Concerns(bool hasJoined) const {
    constexpr int kLastHours = 6;
    if (IsEventEnded()) return hasJoined && !IsDataEraseDateExist();
    // For a player who hasn't joined, seven hours left count, exactly six don't.
    if (IsEventActive()) return hasJoined || endDate - TimeManager::Now() > TimeSpan::Hours(kLastHours);
    return IsEventHasbeenAnoucedSoon() || IsEventHasbeenAnouced();
}

}  // namespace com::brenk::merge_game
