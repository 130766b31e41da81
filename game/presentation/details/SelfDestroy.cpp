/*
 * Registers the SelfDestroy component and holds no other code.
 */
#include "game/presentation/details/SelfDestroy.h"

namespace com::brenk::merge_game {

REGISTER(SelfDestroy)

}  // namespace com::brenk::merge_game
