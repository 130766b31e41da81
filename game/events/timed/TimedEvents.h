#pragma once

#include "game/core/managers/Manager.h"
#include "game/events/timed/TimedEvent.h"

namespace com::brenk::merge_game {

// The timed events of one sort with which the player has anything to do now. They hear what he does, also what he did
// while they were still being loaded.
template <class Self, class Event> class TimedEvents : public Manager<Self> {
public:
    const std::vector<Ref<Event>>& All() const { return events; }

    Event* GetEvent(int eventId) const {
        const auto found = std::ranges::find(events, eventId, [](auto& event) { return event->EventID(); });
        return found == events.end() ? nullptr : found->Get();
    }

    // The event of that kind that runs; null: none does.
    Event* Running(TimedEventType type) const {
        for (auto& event : events)
            if (event->About().eventType == type && event->Dates().IsEventActive()) return event.Get();
        return nullptr;
    }

    // Called when an event has begun or is over; for tournaments also once they are loaded, and when the player's floor
    // may have changed.
    void RegisterOnChange(Callback callback) { onChange.Add(std::move(callback)); }
    void OnChange() { onChange.Raise(); }

    FIELDS_OF(Manager<Self>)

protected:
    // Those of the content's events that are planned and concern the player. Two of one number would be saved over each
    // other, so the second one doesn't take place.
    template <class Asset, class About>
    void TakeUp(const std::shared_ptr<Asset>& asset, const std::vector<About>& all, const EventSchedule& schedule) {
        for (const About& about : all) {
            const ScheduledEvent* when = schedule.Find(about.eventType);
            if (!when || !Event::Concerns(*when)) continue;
            if (GetEvent(when->eventID)) {
                LogError(Text("two events have the number ", when->eventID));
                continue;
            }
            auto& event = GameObject::Make(Text(when->eventID), &this->object).template Add<Event>();
            events.push_back(event);
            event.Init(asset, about, *when);
        }
    }
    void Remove(Event& event) { std::erase(events, &event); }

    // Called once the events are there, and also where none can take place: until then all deeds are kept for them.
    void ListenToDeeds() { deeds.Listen({this, &TimedEvents::OnDeed}); }

private:
    void OnDeed(const Deed& deed) {
        for (auto& event : std::vector(events)) event->OnDeed(deed);
    }

    std::vector<Ref<Event>> events;
    Listeners<> onChange;
    DeedEar deeds;
};

}  // namespace com::brenk::merge_game
