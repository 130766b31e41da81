#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A wait that goes on while the game is closed, and that a clock which is set back doesn't lengthen.
//
//   if (wait.IsOver()) wait.Begin(30);
//
// Whoever owns it saves it: as a field of a record it reads and writes as the plain date of its end. That date moves
// back with the clock, so a record that isn't saved again after such a change tells the old one at the next start.
class Countdown {
public:
    Countdown() = default;             // one that is over
    explicit Countdown(DateTime end);  // one that was saved as a date

    void Begin(double seconds);
    bool IsOver() const { return Left() == TimeSpan(); }
    TimeSpan Left() const;  // nothing once it is over
    DateTime End() const;

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    void FollowClock() const;

    mutable DateTime end;
    mutable DateTime seen;  // what the clock said when this was last looked at
};

// Calls `tick` with what is left until then, at once and each second, and is over one to two seconds after the end; at
// once when that has passed. Part of a routine:
//   co_await TickUntil(*this, wait.End(), {this, &WellView::ShowTimeLeft});
Routine TickUntil(RoutineHost host, DateTime end, CallbackWith<TimeSpan> tick);

}  // namespace com::brenk::merge_game
