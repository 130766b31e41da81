#pragma once

#include "game/events/timed/EventBehaviourType.h"

#include <vector>

namespace com::brenk::merge_game {

class BaseCell;

// Tells the live events what the player did on the board: the star event first, then the tournament.
void TellEvents(int itemId, int level, BaseCell& cell, const std::vector<EventBehaviourType>& actions);
void TellEvents(int energy, BaseCell& cell, EventBehaviourType action);  // before any discount

}  // namespace com::brenk::merge_game
