#pragma once

#include "game/events/EventDates.h"

namespace com::brenk::merge_game {

// The kinds of star events and tournaments. At most one of each takes place at a time.
enum class TimedEventType { MergeRush = 0, OpenChest = 1, UseBuilder = 2, DigResource = 3 };

// When the next event of a kind takes place, and the number by which it is saved.
struct ScheduledEvent : EventDates {
    int eventID = 0;
    FIELDS_OF(EventDates, eventID)
};
using EventSchedule = OrderedMap<TimedEventType, ScheduledEvent>;

// One event of a calendar: it begins and ends with a day.
struct EventCalendarRow {
    TimedEventType eventType = TimedEventType::MergeRush;
    int startDate = 1, startMonth = 1, startYear = 1;
    int endDate = 1, endMonth = 1, endYear = 1;
    int dataEraseDate = 1, dataEraseMonth = 1, dataEraseYear = 1;
    FIELDS(eventType, startDate, startMonth, startYear, endDate, endMonth, endYear, dataEraseDate, dataEraseMonth,
           dataEraseYear)
};

// Whether the plan from afar holds, or a calendar that lies in the content; and which kinds of the latter take place.
struct EventManageConfig {
    bool isRemoteCalendarActive = false;
    OrderedMap<TimedEventType, bool> isActiveEvent;
    FIELDS(isRemoteCalendarActive, isActiveEvent)
};

// Of each kind the first event that isn't gone. The calendar's keys are the events' numbers.
EventSchedule ScheduleOf(const OrderedMap<int, EventCalendarRow>& calendar, const EventManageConfig& config);

// Which of the saved events can be forgotten: those older than all that are planned, as numbers grow with time, but
// never the last few. To a clock that is ahead for a day, a running one looks old, too.
std::vector<int> GoneOf(std::vector<int> saved, const EventSchedule& schedule);

}  // namespace com::brenk::merge_game
