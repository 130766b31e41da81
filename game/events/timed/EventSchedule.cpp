/*
 * Plans one event for each kind from the calendar, and picks the saved event numbers that can be
 * dropped.
 */
#include "game/events/timed/EventSchedule.h"

namespace com::brenk::merge_game {

EventSchedule ScheduleOf(const OrderedMap<int, EventCalendarRow>& calendar, const EventManageConfig& config) {
    EventSchedule schedule;
    for (const auto& [id, row] : calendar) {
        // The first row to be accepted takes its kind; a row refused below leaves the kind free
        // for a later one.
        if (!config.isActiveEvent.Get(row.eventType) || schedule.Has(row.eventType)) continue;
        ScheduledEvent event;
        event.eventID = id;
        event.startDate = event.eventAnnouncementDate = DateTime(row.startYear, row.startMonth, row.startDate);
        event.endDate = DateTime(row.endYear, row.endMonth, row.endDate, 23, 59, 59);
        event.dataEraseDate = DateTime(row.dataEraseYear, row.dataEraseMonth, row.dataEraseDate, 23, 59, 59);
        if (!event.IsDataEraseDateExist()) schedule[row.eventType] = event;
    }
    return schedule;
}

std::vector<int> GoneOf(std::vector<int> saved, const EventSchedule& schedule) {
    constexpr size_t kLastFew = 8;
    const auto isToCome = [&](int eventId) {
        return std::ranges::any_of(schedule, [=](auto& planned) { return planned.second.eventID <= eventId; });
    };
    std::ranges::sort(saved, std::greater());
    // The highest eight numbers are taken off first. Of 1 to 10 saved, 2 and 1 remain; if the
    // lowest planned number is 2, only 1 is returned.
    saved.erase(saved.begin(), saved.begin() + long(std::min(saved.size(), kLastFew)));
    std::erase_if(saved, isToCome);
    return saved;
}

}  // namespace com::brenk::merge_game
