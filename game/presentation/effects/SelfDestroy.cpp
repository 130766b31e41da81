/*
 * Registers the component, whose delayed removal is set in its header.
 */
#include "game/presentation/effects/SelfDestroy.h"

namespace com::brenk::merge_game {

REGISTER(SelfDestroy)

}  // namespace com::brenk::merge_game
