/*
 * Finds when an event that runs on a list of weekdays ends or next begins, counted in whole days
 * from midnight.
 */
#include "game/core/time/WeekDays.h"

namespace com::brenk::merge_game {

std::optional<DateTime> EndFrom(const WeekDays& days, DateTime day) {
    const auto today = std::ranges::find(days, day.Weekday());
    if (today == days.end()) return {};
    // With Friday, Saturday and Sunday, a Saturday has 2 days to the end of the list, which gives
    // Monday at midnight. This takes the days to follow one another.
    return day.Date() + TimeSpan::Days(int(days.end() - today));
}

DateTime NextBegin(const WeekDays& days, DateTime day) {
    if (days.empty()) return DateTime::Max();
    // Adding 7 keeps the remainder from going negative: from Saturday to Friday is -1, so 6 days.
    // On the first day itself the result is the midnight already past.
    return day.Date() + TimeSpan::Days((int(days.front()) - int(day.Weekday()) + 7) % 7);
}

}  // namespace com::brenk::merge_game
