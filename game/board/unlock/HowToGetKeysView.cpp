/*
 * Only registers the view; its behaviour is in the header.
 */
#include "game/board/unlock/HowToGetKeysView.h"

namespace com::brenk::merge_game {

REGISTER(HowToGetKeysView)

}  // namespace com::brenk::merge_game
