#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// A wait that goes on while the game is closed, and that a clock which is set back doesn't lengthen.
//
//   if (wait.IsOver()) wait.Begin(30);
//
// Whoever owns it saves it: as a field of a record it reads and writes as the date of its end, on a clock that was
// never set back.
class Countdown {
public:
    Countdown() = default;    // one that is over
    Countdown(DateTime end);  // by the clock of now

    void Begin(double seconds);
    bool IsOver() const { return Left() == TimeSpan(); }
    TimeSpan Left() const;  // nothing once it is over
    DateTime End() const;

    void ReadFrom(const Json& from);
    void WriteTo(JsonWriter& to) const;

private:
    DateTime end;
};

// What a tick is told: the time left as of the tick before, so that a label rests at 0 for a moment, or as of now.
enum class Measured { Before, Now };

// Calls `tick` with what is left of the wait, at once and each second, and is over one to two seconds after the end; at
// once when that has passed. Part of a routine:
//   co_await TickUntil(*this, wait, {this, &WellView::ShowTimeLeft});
Routine TickUntil(RoutineHost host, Countdown wait, CallbackWith<TimeSpan> tick, Measured told = Measured::Before);

}  // namespace com::brenk::merge_game
