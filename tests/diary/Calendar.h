#pragma once

#include <string>
#include <vector>

#include "game/events/road/RoadKeeper.h"

// How far somebody has come in the events of the island.
namespace calendar {

enum class Sort { Stars, Tournament, Season };

struct Entry {
    Sort sort = Sort::Stars;
    std::string key;  // each run of an event has its own
    std::string title;
    int steps = 0, of = 0;  // of its road
    int points = 0;
    int place = 0;  // in a tournament, from 1; 0: he doesn't take part
    int floor = 0;  // on which it is played, from 1
    engine::DateTime ends;
    FIELDS(sort, key, title, steps, of, points, place, floor, ends)
};
using Entries = std::vector<Entry>;

// Events that have begun, and with which the player has anything to do.
std::vector<com::brenk::merge_game::RoadKeeper*> Held();
Entries Now();

int StepsReached(const com::brenk::merge_game::RoadClaims& progress);
int PresentsSoFar();  // differs after each frame in which an event has given something
std::string Line(const Entry& entry);

// Later entries take the place of earlier ones of the same event. Answers how many steps he has reached meanwhile.
int Note(Entries& all, const Entries& now);

// What events add to what the island gives, as parts of it.
struct Added {
    float energy, coins, gems;
};

// What events add on average for somebody who plays like `who`: "Casual", "Keen", or anybody else.
Added AddedTo(const std::string& who);

// Prints a table of all events, and looks whether `who` has come about as far in them as such players do on average.
void Compare(const Entries& all, const std::string& who);

}  // namespace calendar
