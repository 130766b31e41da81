/*
 * Registers both turning components; their work per frame stands in the header.
 */
#include "game/presentation/inplace/Rotator.h"

namespace com::brenk::merge_game {

REGISTER(Rotator)
REGISTER(ZRotationAnimation)

}  // namespace com::brenk::merge_game
