#pragma once

#include "game/board/movement/BubbleMovement.h"
#include "game/core/save/CustomVector3.h"

namespace com::brenk::merge_game {

class EventPointObject;

// A star that lies on the board, as it is saved.
struct EventPointDataConfig {
    int point = 0;
    CustomVector3 potision;
    FIELDS(point, potision)
};

// The stars of an event that lie on the board until the player taps them. He can move them, and each is remembered.
class EventPointObjectHelper : public Component {
public:
    void LoadSaveData(int newEventId, const Template& look);  // with those that lay there
    void AddNewEventObject(int points, vec3 position);
    void OnEventEnds();  // they leave; what is saved of them goes with the event's own record

    void SaveData();
    void Take(EventPointObject& star);  // it counts, whenever that is
    void TakeAll();

    FIELDS_OF(Component)

private:
    void Put(const EventPointDataConfig& config);

    int eventId = 0;
    Template eventPointObject;
    std::vector<Ref<EventPointObject>> eventPoints;
};

// A star that lies on the board.
class EventPointObject : public Hovering {
public:
    int point = 0;  // that it is worth

    void OnPointerUp() override { Owner().SaveData(); }
    void OnClick() override { Owner().Take(*this); }

    FIELDS_OF(Hovering)

private:
    EventPointObjectHelper& Owner() const { return object.NeedAbove<EventPointObjectHelper>(); }
};

}  // namespace com::brenk::merge_game
