/*
 * Keeps the stars of one event on the board and saves the whole list again when one is added,
 * moved or taken. LoadSaveData has to come first, since it sets the ID and the template that the
 * others use.
 */
#include "game/events/timed/passive/EventPointObjectHelper.h"

#include "game/core/save/DataManager.h"
#include "game/events/road/RoadEvent.h"

namespace com::brenk::merge_game {

REGISTER(EventPointObjectHelper)
REGISTER(EventPointObject)

void EventPointObjectHelper::LoadSaveData(int newEventId, const Template& look) {
    eventId = newEventId;
    eventPointObject = look;
    std::vector<EventPointDataConfig> saved;
    if (const Json* stars = DataManager::Instance->GetEventPointObjectData().Find(eventId)) FromJson(*stars, saved);
    for (const auto& star : saved) Put(star);
}

void EventPointObjectHelper::AddNewEventObject(int points, vec3 position) {
    Put({points, position});
    SaveData();
}

// Does not save, so loading writes nothing back; whoever adds a new star saves afterwards.
void EventPointObjectHelper::Put(const EventPointDataConfig& config) {
    auto& star = eventPointObject.CopyAt(config.potision, &object).Need<EventPointObject>();
    star.point = config.point;
    eventPoints.push_back(star);
}

void EventPointObjectHelper::SaveData() {
    std::vector<EventPointDataConfig> saved;
    for (const auto& star : eventPoints) saved.push_back({star->point, star->object.Position()});
    DataManager::Instance->SaveEventPointData(eventId, ToJson(saved));
}

void EventPointObjectHelper::Take(EventPointObject& star) {
    std::erase(eventPoints, &star);
    // Saved without the star before its points are added, so it cannot be loaded and counted
    // again.
    SaveData();
    auto& event = object.Need<RoadEvent>();
    // Dated to the start of the event, so a star counts even if it is taken after the end.
    event.AddEventPoint(star.object.Position(), star.point, event.Dates().startDate);
    star.object.Destroy();
}

void EventPointObjectHelper::TakeAll() {
    // Goes through a copy, because Take erases from the list.
    for (const auto& star : std::vector(eventPoints)) Take(*star);
}

void EventPointObjectHelper::OnEventEnds() {
    for (const auto& star : std::exchange(eventPoints, {})) star->object.Destroy();
}

}  // namespace com::brenk::merge_game
