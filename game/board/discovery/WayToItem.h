#pragma once

#include "game/Game.h"

namespace com::brenk::merge_game {

// Fills a row with slots for all levels of a chain up to this one. What comes after the next one is a question.
void ShowWayTo(int itemId, int level, GameObject& row, const Template& slot);

}  // namespace com::brenk::merge_game
