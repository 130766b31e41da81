/*
 * Registers the class; its behaviour is inherited, apart from one override.
 */
#include "game/hud/MainViewToastPopup.h"

namespace com::brenk::merge_game {

REGISTER(MainViewToastPopup)

}  // namespace com::brenk::merge_game
