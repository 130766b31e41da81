#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Opens windows unasked when the player comes to a board: one after the other, in the order in which their features
// tell of them, and only once the player pauses. A feature that has something to say adds what opens its window:
//   Tell(&Greetings::Add, {this, &SeasonalEvent::SayGoodbye});
// An offer or an event that has begun invites the player. Its name and its end tell one from the next:
//   Tell(&Greetings::Invite, "booster 2", end, {this, open});
// Where `onlyNews` is on, each invitation opens once, and only for somebody who has just arrived: a start brings one at
// most, and none once a window has opened or a finger has touched the screen. A boat brings none. What didn't open is
// told of again at the next start. Where it is off, all open whenever they are told of.
class Greetings : public Manager<Greetings> {
public:
    bool onlyNews = false;

    void Add(Callback open);
    void Invite(std::string name, DateTime end, Callback open);
    void Remember(const std::string& name, DateTime end);  // the player has seen what it invites to
    bool BringsOnlyNews() const { return onlyNews; }
    bool IsOver() const;  // all have opened and closed, and nobody is busy

    void OnCreated() override;
    void OnStarted() override;

    FIELDS_OF(Manager<Greetings>, onlyNews)

private:
    struct Greeting {
        Callback open;
        std::string name;  // only of an invitation
        DateTime end;

        bool IsInvitation() const { return !name.empty(); }
    };

    Routine Greet();
    Routine WatchArrival();

    std::vector<Greeting> waiting;
    OrderedMap<std::string, DateTime> seen;  // invitations with their ends
    bool hasArrived = false;                 // and begun to play: news doesn't interrupt the player any more
    RoutineRun greeting;
};

}  // namespace com::brenk::merge_game
