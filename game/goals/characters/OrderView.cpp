/*
 * Gives the view its own Show for one character.
 */
#include "game/goals/characters/OrderView.h"

namespace com::brenk::merge_game {

void OrderView::Show(Character*) { NotBuiltYet("OrderView::Show"); }

}  // namespace com::brenk::merge_game
