#pragma once

#include "game/core/managers/Manager.h"

namespace com::brenk::merge_game {

// Opens windows unasked when the player comes to a board: one after the other, in the order in which their features
// tell of them, and only while nobody is busy. A feature that has something to say adds what opens its window:
//   Tell(&Greetings::Add, {this, &SeasonalEvent::ShowRewardRoad});
class Greetings : public Manager<Greetings> {
public:
    void Add(Callback open);
    bool IsOver() const;  // all have opened and closed, and nobody is busy

    FIELDS_OF(Manager<Greetings>)

private:
    Routine Greet();

    std::vector<Callback> waiting;
    RoutineRun greeting;
};

}  // namespace com::brenk::merge_game
