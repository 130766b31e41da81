/*
 * Registers the component that selects its object on a press.
 */
#include "game/presentation/spare/ScrollRectEventHelper.h"

namespace com::brenk::merge_game {

REGISTER(ScrollRectEventHelper)

}  // namespace com::brenk::merge_game
