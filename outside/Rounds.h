#pragma once

#include "engine/Engine.h"

namespace outside {

// A plan that never runs out speaks of rounds of days instead of dates. Rounds of whole weeks begin on a Wednesday;
// "56+5" is a round of 56 days that begins 5 days later, and "12-20" one that begins each year on December 20.
//
//   "{day 1/7 18:00}"              18:00 on day 1 (from 0) of the running round of 7 days
//   "Volcano{round 7}"             the number of the running round, in a text
//   "={round 7}1"                  the same as a whole number
//   "{day 18/12-20}"               January 7, from December 20 on; until then that of this year
//   "={round 12-20}2"              20262, from December 20, 2026 on
//   { "every 7 days": [A, B] }     the one whose turn it is
//
// Returns the plan as it stands on that day.
engine::Json FillInRounds(const engine::Json& plan, engine::DateTime now);

}  // namespace outside
