#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Opens windows unasked when the player comes to a board: one after the other, in the order in which their features
// tell of them, and only while nobody is busy. A feature that has something to say adds what opens its window:
//   Tell(&Greetings::Add, {this, &SeasonalEvent::SayGoodbye});
// An offer or an event that has begun invites the player. Its name and its end tell whether he has seen it already:
//   Tell(&Greetings::Invite, "booster 2", end, {this, open}, false);
// Where invitations `takeTurns`, each opens as soon as it is news, and whenever a `present` waits behind it. If none is
// news, a single one opens when the game starts, after all other windows: the one that the player saw the longest ago.
// When he comes by boat, none of those does that he has seen.
class Greetings : public Manager<Greetings> {
public:
    bool takeTurns = false;

    void Add(Callback open);
    void Invite(std::string name, DateTime end, Callback open, bool present);
    bool IsOver() const;  // all have opened and closed, and nobody is busy

    void OnCreated() override;

    FIELDS_OF(Manager<Greetings>, takeTurns)

private:
    struct Greeting {
        Callback open;
        std::string invitation;  // its name, if it is one
        DateTime end;
        bool present = false;
    };

    Routine Greet();
    int TurnOf(const Greeting& greeting) const;
    void Remember(const Greeting& greeting);

    std::vector<Greeting> waiting;
    OrderedMap<std::string, DateTime> seen;  // invitations with their ends, the latest last
    bool isEnough = false;                   // none of them opens until the game starts again
    RoutineRun greeting;
};

}  // namespace com::brenk::merge_game
