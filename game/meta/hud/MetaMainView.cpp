/*
 * Hands the method's own name to NotBuiltYet and ignores the flag.
 */
#include "game/meta/hud/MetaMainView.h"

namespace com::brenk::merge_game {

void MetaMainView::SetTravelNotification(bool) { NotBuiltYet("MetaMainView::SetTravelNotification"); }

}  // namespace com::brenk::merge_game
