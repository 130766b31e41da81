#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// When an event takes place: it is announced, begins, ends, and some time later is closed. What the player hasn't
// fetched by then is gone; but a live event sends it after him, and a season keeps it for him.
struct EventDates {
    DateTime eventAnnouncementDate, startDate, endDate, dataEraseDate;

    bool IsEventHasbeenAnoucedSoon() const;  // within three quarters of an hour
    bool IsEventHasbeenAnouced() const;      // and hasn't begun yet
    bool HasBegun() const;
    bool IsEventActive() const { return HasBegun() && !IsEventEnded(); }
    bool WasActive(DateTime then) const { return startDate <= then && then < endDate; }
    bool IsEventEnded() const;
    bool IsDataEraseDateExist() const;  // the event is closed
    // Whether the player has anything to do with it now. Nobody joins in its last hours.
    bool Concerns(bool hasJoined) const;

    FIELDS(eventAnnouncementDate, startDate, endDate, dataEraseDate)
};

}  // namespace com::brenk::merge_game
