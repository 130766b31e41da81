/*
 * Registers the component and adds no behaviour of its own.
 */
#include "game/core/ui/ScrollRectEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(ScrollRectEventHelper)

}  // namespace com::brenk::merge_game
