/*
 * Passes its own name to NotBuiltYet and ignores the flag given.
 */
#include "game/events/active/ActiveEventMainView.h"

namespace com::brenk::merge_game {

void ActiveEventMainView::SetTravelNotification(bool) { NotBuiltYet("ActiveEventMainView::SetTravelNotification"); }

}  // namespace com::brenk::merge_game
