#include "game/events/timed/EventSchedule.h"

namespace com::brenk::merge_game {

EventSchedule ScheduleOf(const OrderedMap<int, EventCalendarRow>& calendar, const EventManageConfig& config) {
    EventSchedule schedule;
    for (const auto& [id, row] : calendar) {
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

bool IsGone(int eventId, const EventSchedule& schedule) {
    const auto isOlder = [=](const auto& planned) { return eventId < planned.second.eventID; };
    return !schedule.empty() && std::ranges::all_of(schedule, isOlder);
}

}  // namespace com::brenk::merge_game
