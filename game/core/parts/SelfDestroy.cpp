/*
 * Only registers `SelfDestroy`; no method of it is defined here.
 */
#include "game/core/parts/SelfDestroy.h"

namespace com::brenk::merge_game {

REGISTER(SelfDestroy)

}  // namespace com::brenk::merge_game
