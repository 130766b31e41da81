/*
 * Registers the popup's component, whose behaviour is all in the header.
 */
#include "game/board/clouds/RemoveCloudPopupView.h"

namespace com::brenk::merge_game {

REGISTER(RemoveCloudPopupView)

}  // namespace com::brenk::merge_game
