#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// The films that pixies still show on a board: so many in a visit, and so many in a day, which begins with the first
// one.
class PixieFilms {
public:
    std::string countKey, endKey;  // under which the board's record knows of them

    bool IsAnyLeft() const;
    void Count();  // one was watched

    FIELDS(maxAdPixiPerSession, maxAdPixiPerDay, resetHourForAdPixi)

private:
    bool IsNewDay() const;
    int Today() const;

    int maxAdPixiPerSession = 4;
    int maxAdPixiPerDay = 4;
    int resetHourForAdPixi = 24;
    int inThisVisit = 0;
};

}  // namespace com::brenk::merge_game
