#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Days of the week on which something is there, one after the other; without any it never is.
using WeekDays = std::vector<Weekday>;

// The midnight at which it ends, if it is there on `day`; none: it isn't there that day.
std::optional<DateTime> EndFrom(const WeekDays& days, DateTime day);
// The midnight at which it begins next, that of `day` included.
DateTime NextBegin(const WeekDays& days, DateTime day);

}  // namespace com::brenk::merge_game
