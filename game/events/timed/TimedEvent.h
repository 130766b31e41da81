#pragma once

#include "game/events/road/RoadEvent.h"
#include "game/events/timed/EventPoints.h"
#include "game/events/timed/EventSchedule.h"

namespace com::brenk::merge_game {

// What the content knows of a timed event. When it takes place says the schedule.
struct TimedEventData {
    TimedEventType eventType = TimedEventType::MergeRush;
    std::string eventName;  // terms
    std::string eventDiscription;
    Picture logoImage;
    std::shared_ptr<EventPoints> points;
    FIELDS(eventType, eventName, eventDiscription, logoImage, points)
};

// A star event or a tournament on the island: what the player does anyway brings him points, and they lead him along a
// road of rewards.
class TimedEvent : public RoadEvent {
public:
    virtual const TimedEventData& About() const = 0;
    int EventID() const { return run.eventID; }
    void OnDeed(const Deed& deed);

    const EventDates& Dates() const override { return run; }
    std::string GetEventTitle() const override { return About().eventName; }

    FIELDS_OF(RoadEvent)

protected:
    virtual void Earn(EventBehaviourType by, int points, vec3 where, DateTime when) {
        (void)by, AddEventPoint(where, points, when);
    }

    ScheduledEvent run;
};

}  // namespace com::brenk::merge_game
